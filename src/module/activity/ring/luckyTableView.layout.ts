/*
 * Builds the screen of the car draw: a road with a hydrant in its middle, prizes and arrows around
 * it, and a panel with the draw buttons below. Arrows and prizes come from two tables with the
 * same order, so entry n of both belongs to the same prize. The tables give clockwise rotations
 * while node angles run anticlockwise, which is why the sign is turned: 45 becomes -45.
 */
import {
  bindComponent,
  checkBox,
  component,
  cornerTitle,
  costButton,
  frame,
  hidden,
  iconButton,
  label,
  layout,
  node,
  pinned,
  pinnedToScreen,
  redDot,
  row,
  screen,
  sprite,
  TEXT_COLORS,
  tapLayer,
  withComponents,
} from '#component/kit';
import { LuckyTableItemPos, luckyTable_arrow } from './LuckyTableItemPos';
import { cellSlot } from './ringElements';

const ui = (name: string): string => `activity/ui/luckyTable/${name}`;

/**
 * The car starts at the first corner of the road in `LuckyCar`. Its scale of 0.86 also sets its
 * size when it turns, as `LuckyCar` moves `scaleX` towards plus or minus `scaleY`. The scarf is
 * anchored near its right end and the driver near his lower end, so they swing around these points
 * and not around their middles.
 */
const car = bindComponent(
  node('runner', { at: [-150, 244], scale: 0.86 }, [
    sprite('dust', ui('dust'), { at: [-100, 6] }),
    sprite('scarf', ui('scarf'), { at: [-34, 70], anchor: [0.9, 0.5] }),
    sprite('driver', ui('driver'), { at: [-22, 46], anchor: [0.5, 0.17], scale: 0.74 }),
    sprite('car', ui('car'), { at: [0, 48] }),
  ]),
  'LuckyCar',
  { driver: 'Node', scarf: 'Node', dust: 'Node' },
);

/**
 * The hydrant shows how much fuel the player has. The button component is on the outer node, so
 * picture and numbers form one tap area.
 */
const hydrant = withComponents(
  node('costClickNode', { at: [0, 92], size: [170, 220] }, [
    sprite('hydrant', ui('hydrant'), { at: [0, 10], scale: 0.94 }),
    label('lb_cost', '当前燃料', { at: [0, -10], size: [96, 32], style: { size: 22, color: TEXT_COLORS.lightSoft } }),
    label('costHasNum', '0', { at: [0, -46], size: [96, 48], style: { size: 40, color: TEXT_COLORS.number } }),
  ]),
  component('GameButton'),
);

/** The road, and everything around it. The origin is the middle of the road. */
const track = node('track', { size: [720, 100] }, [
  sprite('road', ui('road'), { at: [0, 84] }),
  node(
    'arrowParent',
    {},
    luckyTable_arrow.map(({ x, y, rotation }) =>
      sprite('arrow_creator', ui('auto/fcdc_img_jiantou2'), { at: [x, y], angle: -rotation }),
    ),
  ),
  hydrant,
  node('reward_parent', {}, LuckyTableItemPos.map(cellSlot)),
  car,
]);

/**
 * The red dot sits at the upper right corner of the button for ten draws, whose right edge is at
 * 138 + 197 = 335 and whose top is at 34 + 58 = 92. Move the two together.
 */
const controlPanel = frame('counter', 'panel/leather', { size: [760, 270] }, [
  frame('hint', 'pill/cocoa', { at: [0, 124], size: [440, 46] }, [
    label('lb_hint', '活动期间挂机会获得燃料', { style: { size: 25, color: TEXT_COLORS.lightSoft } }),
  ]),
  costButton('btnRun1', '跑一次', { at: [-206, 34], size: [264, 116], skin: 'blue' }),
  costButton('btnRun10', '跑十次', { at: [138, 34], size: [394, 116] }),
  redDot('run_dot', { at: [328, 88] }),
  checkBox('toggle_skip', '跳过动画', { at: [0, -66], style: { size: 25, color: TEXT_COLORS.lightSoft } }),
]);

/**
 * The order of the children decides what lies in front. The close button comes after `blockNode`,
 * so it is not covered when that layer is shown.
 */
export default layout(
  'activity/prefabs/views/luckyTableView',
  screen([
    pinned(sprite('desert', ui('desert')), { bottom: -10 }),
    pinned(track, { bottom: 508 }),
    pinnedToScreen(controlPanel, { bottom: -30 }),
    cornerTitle('幸运兜风'),
    pinned(
      row('time', { background: 'pill/dark', size: [0, 44], padding: [20, 0], align: 'none' }, [
        label('lb_time_name', '活动倒计时：', { style: { size: 23, color: TEXT_COLORS.lightSoft } }),
        label('lb_time', '', { style: { size: 23, color: 0xc9f78a } }),
      ]),
      { top: 110, right: 14 },
    ),
    pinned(iconButton('btn_help', 'btn/help'), { top: 14, right: 92 }),
    hidden(tapLayer('blockNode')),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 14 }),
  ]),
);
