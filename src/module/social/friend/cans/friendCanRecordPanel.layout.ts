/*
 * Lays out the window with the fight records and the row that is repeated for each of them. Most
 * texts start empty, and `FriendCanRecordItemComponent` fills them through methods named like the
 * nodes, so a node and its method must be renamed together.
 */
import {
  button,
  fighterAvatar,
  frame,
  itemCell,
  label,
  layout,
  type NodeSpec,
  node,
  nodeRef,
  renderedBy,
  row,
  scrollerList,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';

const sentencePart = (name: string, text = '', color: number = TEXT_COLORS.text): NodeSpec =>
  label(name, text, { style: { size: 23, color } });

/** Describes the fight as one sentence, from left to right. */
const sentence = row('sentence', { at: [0, 112], gap: 3 }, [
  sentencePart('snatch_name', '', TEXT_COLORS.stress),
  sentencePart('lb_desc_0'),
  sentencePart('robbed_name', '', TEXT_COLORS.stress),
  sentencePart('lb_of', '的'),
  sentencePart('can_name', '', TEXT_COLORS.warning),
  sentencePart('lb_desc_1'),
]);

/**
 * The suffixes `_name` and `_fightCap` complete the names of the component's methods. `direction`
 * mirrors the avatar and texts around the middle of the row.
 */
const playerElements = (name: 'win_player' | 'lose_player', direction: -1 | 1): NodeSpec[] => {
  const align = direction < 0 ? 'left' : 'right';
  return [
    fighterAvatar(name, 'record_btn', { at: [252 * direction, 42], scale: 0.76 }),
    label(`${name}_name`, '', { at: [196 * direction, 58], align, size: [132, 30], style: { size: 23 } }),
    label(`${name}_fightCap`, '', {
      at: [196 * direction, 26],
      align,
      size: [132, 28],
      style: { size: 21, color: TEXT_COLORS.soft },
    }),
  ];
};

/**
 * The first five cells run from x = -272 to -48, the others from 46 to 270, which leaves a wider
 * gap between the teams. The component assigns heroes by child index, so this order must stay.
 */
const heroes = node(
  'gp_heros',
  { at: [0, -40] },
  Array.from({ length: 10 }, (_, i) => itemCell(`hero${i}`, { at: [(i < 5 ? -272 : -234) + 56 * i, 0], width: 52 })),
);

/**
 * The first map ties each button to a method of the component, the second fills its `gp_heros`
 * field. `lb_time` is a child of the flag, so its offset of -50 puts it at the row's middle
 * height.
 */
const recordRow = renderedBy(
  frame('record', 'panel/card', { size: [620, 282] }, [
    sentence,
    ...playerElements('win_player', -1),
    ...playerElements('lose_player', 1),
    {
      ...sprite('flag', '', { at: [0, 50] }),
      children: [label('lb_time', '', { at: [0, -50], style: { size: 20, color: TEXT_COLORS.soft } })],
    },
    heroes,
    button('record_btn', '回放', { at: [-92, -104], size: [150, 56], skin: 'blue' }),
    button('btn_revenge', '复仇', { at: [92, -104], size: [150, 56], skin: 'red' }),
  ]),
  'FriendCanRecordItemComponent',
  { record_btn: 'replay', btn_revenge: 'revenge' },
  { gp_heros: nodeRef('gp_heros') },
);

export default layout(
  'friend/prefabs/friendCanRecordPanel',
  window({ title: '罐头战报', titleName: 'lb_title', size: [680, 1040] }, [
    scrollerList('list', {
      at: [0, -8],
      size: [636, 940],
      gap: 14,
      padding: [0, 12],
      item: recordRow,
      fadesInto: 'cream',
    }),
  ]),
);
