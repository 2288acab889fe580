/*
 * Builds the node tree of the dice board's screen: a park with a round trip of cells, a reward
 * beside each cell after the first, a pond and a figure, plus the panels around them. The
 * positions of stones and rewards come from `BOARD_STONES` through `toBoardPosition`, so the
 * picture follows the same table as the rules. `bindComponent` attaches the scripts and maps their
 * fields to child nodes, so a node that a script uses must keep the name of the field. Text and
 * images left empty here have to be filled in at run time.
 */
import {
  bindComponent,
  button,
  checkBox,
  commonButton,
  component,
  componentRef,
  cornerTitle,
  effect,
  frame,
  greyable,
  hidden,
  iconButton,
  itemCell,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  pinnedToScreen,
  progressBar,
  redDot,
  screen,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { BOARD_STONES, toBoardPosition } from '#rules/activities/dice';

const ui = (name: string): string => `activity/ui/343/${name}`;
const outlinedText = (size: number) => ({ size, color: 0xffffff, outline: 3.6 });

/** Compares two nodes, so that nodes lower on the screen are drawn in front. */
const compareByDepth = (a: NodeSpec, b: NodeSpec): number => b.at![1] - a.at![1];

/**
 * Index 0 is the start and gets its own image. Each stone lies 3 pixels below the position of its
 * cell.
 */
const stones = BOARD_STONES.map(([spot], i) => {
  const { x, y } = toBoardPosition(spot);
  return sprite(`stone${i}`, ui(i ? 'plain' : 'start'), { at: [x, y - 3] });
});

/**
 * Horizontal offsets in pixels of the numbers of some cells, which would otherwise overlap a building or the edge of
 * the screen.
 */
const NUMBER_OFFSETS: Readonly<Record<number, number>> = { 10: 14, 14: -17, 19: -12 };

/**
 * Builds the reward beside a cell, at the second position of the cell's entry; the `!` requires
 * that entry to have one. The number is shifted by `NUMBER_OFFSETS`: for cell 14 its x is -17, and
 * for a cell without an entry, such as 5, it is 0.
 */
const rewardNode = (cell: number): NodeSpec => {
  const { x, y } = toBoardPosition(BOARD_STONES[cell][1]!);
  const entity = node(`reward${cell}`, { at: [x, y], size: [70, 90], components: [component('GameButton')] }, [
    sprite('build_img', '', { at: [0, 16] }),
    node('reward_gp', {}, [
      sprite('item_icon', '', { at: [0, 20], size: [50, 50] }),
      label('num_lb', '', { at: [NUMBER_OFFSETS[cell] ?? 0, -10], size: [92, 28], style: outlinedText(21) }),
    ]),
    hidden(effect('build_eff', 'ui_fcdc_02', { at: [0, 16], scale: 0.8 })),
  ]);
  // The button sits on the reward's own node rather than on a child, so it is bound separately, by
  // the node's unique name.
  return bindComponent(
    entity,
    'Act343RewardEntity',
    { build_img: 'GameSprite', reward_gp: 'Node', item_icon: 'GameSprite', num_lb: 'Label', build_eff: 'GameSpine' },
    { button: componentRef('GameButton', `reward${cell}`) },
  );
};
/**
 * The start has no reward. `slice(1)` moves the indexes down by one, so `i + 1` restores the cell
 * number that names the node. Sorting comes last, because it breaks the link between index and
 * cell.
 */
const rewards = BOARD_STONES.slice(1)
  .map((_, i) => rewardNode(i + 1))
  .sort(compareByDepth);

/**
 * The die is a child of the diver, so `DicePond` moves both by changing the diver's y. The mask
 * hides them once they sink below its area, while the ripples lie outside it and stay visible
 * during the dive.
 */
const pond = bindComponent(
  node('pond', { at: [-4, 136] }, [
    node('above_water', { at: [0, 100], size: [240, 220], components: [component('Mask')] }, [
      node('diver', {}, [
        sprite('diver_body', ui('diver'), { at: [0, -4] }),
        sprite('dice', ui('die1'), { at: [12, -62], scale: 0.86 }),
      ]),
    ]),
    sprite('splash', ui('ripples'), { at: [0, 4] }),
  ]),
  'DicePond',
  { diver: 'Node', dice: 'GameSprite', splash: 'Node' },
);

/**
 * The board adds this figure as its last child, so that it is drawn in front of the stones and
 * rewards.
 */
const marshal = bindComponent(
  node('role_show_layer', {}, [
    sprite('shadow', ui('shadow')),
    node('role', { scale: 0.2, components: [component('RoleSpine', { scale: 0.2 })] }),
  ]),
  'Act343RoleEntity',
  { role: 'RoleSpine' },
);

/** All positions on the board are relative to the first cell. */
const board = node('start_point', { size: [10, 10] }, [
  node('stones', {}, stones),
  sprite('plate', ui('plate')),
  label('lb_start', '起点', {
    at: [0, 1],
    style: { ...outlinedText(24), color: TEXT_COLORS.number, outlineColor: 0x6e1710 },
  }),
  sprite('napper', ui('napper'), { at: [2, 460] }),
  pond,
  node('reward_show_layer', {}, rewards),
  hidden(effect('destination_eff', 'ui_shengxingchenggong_01', { scale: 0.3 })),
  marshal,
]);

/**
 * `preview_btn` and `get_reward_btn` occupy the same place, so just one of them should be visible
 * at a time. The claim button and the check mark start hidden.
 */
const lapPanel = frame('lap', 'panel/card', { size: [692, 104] }, [
  frame('round', 'pill/teal', { at: [-264, 2], size: [134, 66] }, [
    label('cur_round_lb', '', { at: [0, 2], size: [120, 44], style: { ...outlinedText(30), outlineColor: 0x0f4a47 } }),
  ]),
  label('reward_desc_lb', '', { at: [-174, 26], align: 'left', style: { size: 25 } }),
  progressBar('round_pro_bar', { at: [-22, -14], size: [304, 30], fill: 'gold' }),
  label('pro_lb', '', { at: [-22, -13], style: outlinedText(22) }),
  greyable(itemCell('reward_item', { at: [190, 4], width: 78 })),
  hidden(sprite('getImg', 'toggle/check_on', { at: [214, -16] })),
  button('preview_btn', '预览', { at: [284, 4], size: [100, 60], skin: 'blue' }),
  hidden(commonButton('get_reward_btn', '领取', { at: [284, 4], size: [100, 60] })),
]);

/**
 * The counter of dice is itself a button, because `withComponents` adds a `GameButton` to its
 * frame.
 */
const dicePanel = frame('counter', 'panel/leather', { size: [760, 236] }, [
  withComponents(
    frame('has_num_node', 'pill/cocoa', { at: [-250, 112], size: [172, 46] }, [
      sprite('dice_icon', 'shuzhi/common_icon_touzi', { at: [-70, 2], size: [62, 62] }),
      label('has_num_lb', '0', { at: [14, 0], style: { size: 28, color: TEXT_COLORS.number } }),
    ]),
    component('GameButton'),
  ),
  commonButton('use_one_btn', '投1掷', { at: [-211, 28], size: [250, 100], skin: 'blue' }),
  commonButton('use_ten_btn', '投10掷', { at: [134, 28], size: [404, 100] }),
  redDot('roll_dot', { at: [328, 72] }),
  checkBox('toggle_skip', '跳过动画', { at: [0, -52], style: { size: 25, color: TEXT_COLORS.lightSoft } }),
]);

/**
 * The park comes first, as the background of all that follows. Pinning the parts to edges keeps
 * their margins on screens of different sizes.
 */
export default layout(
  'activity/prefabs/views/Act343/ActView343',
  screen([
    pinned(sprite('park', ui('park')), { bottom: -10 }),
    pinned(board, { bottom: 275, left: 289 }),
    pinnedToScreen(dicePanel, { bottom: -32 }),
    pinned(
      node('market', { size: [90, 100] }, [
        iconButton('conver_btn', ui('market'), { at: [0, 12] }),
        label('lb_market', '集市', { at: [0, -34], style: outlinedText(23) }),
      ]),
      { bottom: 262, right: 20 },
    ),
    cornerTitle('掷骰乐园'),
    pinned(lapPanel, { top: 182 }),
    pinned(
      frame('time', 'pill/dark', { size: [200, 40] }, [label('lb_time', '', { style: { size: 23, color: 0xc9f78a } })]),
      { top: 110, right: 14 },
    ),
    pinned(iconButton('help_btn', 'btn/help'), { top: 14, right: 92 }),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 14 }),
  ]),
);
