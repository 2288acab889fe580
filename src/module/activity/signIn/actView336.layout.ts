/*
 * Builds the Halloween page: a porch with seven pumpkins, and below it the rewards of the chosen
 * day and the tasks. Each position in the table becomes one bound pumpkin, and its place in the
 * table is also its day. The view takes the pumpkins from pumpkinLayer and counts them, so
 * reordering the table would assign days to other places.
 */
import {
  bindComponent,
  component,
  frame,
  hidden,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  redDot,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { dayRewardList, taskList } from './festivalElements';

const ui = (name: string): string => `activity/ui/336/${name}`;

/** Positions of the pumpkins: four on the upper step, three on the lower one. */
// biome-ignore format: a step a line
const PUMPKIN_POSITIONS: readonly (readonly [x: number, y: number])[] = [
  [-252, 214], [-84, 214], [84, 214], [252, 214],
  [-172, 72], [0, 72], [172, 72],
];

/**
 * The picture is anchored at its bottom edge, so a lit pumpkin of another height still stands on
 * the same spot as the dark one. The light comes first to lie behind the pumpkin, and the pointer
 * floats above it.
 */
const pumpkin = ([x, y]: readonly [number, number], i: number): NodeSpec =>
  bindComponent(
    node(`pumpkin_${i + 1}`, { at: [x, y], size: [130, 130], components: [component('GameButton')] }, [
      hidden(sprite('light_node', ui('light'))),
      sprite('pumpkin', ui('dark'), { anchor: [0.5, 0], at: [0, -52] }),
      hidden(sprite('choose_node', ui('pointer'), { at: [0, 96] })),
      label('dayLb', '', { at: [0, -56], style: { size: 23, color: 0xffffff, outline: 4 } }),
      redDot('red_point', { at: [46, 44] }),
    ]),
    'ActView336ItemComp',
    { dayLb: 'Label', choose_node: 'Node', light_node: 'Node', pumpkin: 'GameSprite', red_point: 'Node' },
  );

/**
 * The reward card spans y -42 to -154, and the tasks are anchored by their top edge at -164, so
 * they grow downwards from 10 below the card. The rewards are anchored on the right and grow
 * towards the label on the left.
 */
export default layout(
  'activity/prefabs/views/ActView336',
  node('root', { size: [720, 830] }, [
    pinned(
      node('stage', { size: [720, 830] }, [
        sprite('porch', ui('porch'), { at: [0, 192] }),
        sprite('img_title', '', { at: [-30, 362], scale: 0.66 }),
        node('pumpkinLayer', {}, PUMPKIN_POSITIONS.map(pumpkin)),
        frame('today', 'pill/cocoa', { at: [-246, 366], size: [170, 42] }, [
          label('cur_dayLb', '', { style: { size: 23, color: TEXT_COLORS.lightSoft } }),
        ]),
        iconButton('btn_help', 'btn/help', { at: [306, 364], scale: 0.9 }),
        frame('rewardNode', 'panel/card', { at: [0, -98], size: [692, 112] }, [
          label('lb_take', '点击可领取奖励', { at: [-320, 3], align: 'left', style: { size: 26 } }),
          dayRewardList('reward_list', 84, { at: [320, 3], anchor: [1, 0.5] }),
        ]),
        taskList(692, { at: [0, -164], anchor: [0.5, 1] }),
      ]),
      { top: 0 },
    ),
  ]),
);
