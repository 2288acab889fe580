/*
 * Builds the screen of the shell draw: the ring of shells with the submarine in its middle, and
 * below it the panel with the luck points, the fuel and the two draw buttons. The parts are made
 * first and put together in the layout at the end. `ActView22` and the bound components find nodes
 * by name, so a renamed node must be renamed there as well.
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
  progressBar,
  redDot,
  row,
  screen,
  sprite,
  TEXT_COLORS,
  tapLayer,
  withComponents,
} from '#component/kit';
import { ringSlot } from './ringElements';
import { SHELLS } from './shells';

const ui = (name: string): string => `activity/ui/22/${name}`;

/**
 * The images and the number start empty because they depend on the prize. `ShellItem` picks the
 * shell image by the colour of the loaded prize.
 */
const shellCell = bindComponent(
  node('item', { size: [112, 112] }, [
    sprite('frame', ''),
    sprite('icon', '', { at: [0, 8], size: [72, 72] }),
    label('num', '', { at: [48, -36], align: 'right', style: { size: 25, color: 0xffffff, outline: 3.6 } }),
  ]),
  'ShellItem',
  { frame: 'GameSprite', icon: 'GameSprite', num: 'Label' },
);

/**
 * The beam is anchored at its left end, so turning it sweeps it around the middle like a pointer.
 * It is a sibling of the boat and not a child, because the boat is mirrored and tilted and the
 * beam must keep its own angle.
 */
const submarine = bindComponent(
  node('runner', {}, [
    sprite('beam', ui('beam'), { anchor: [0, 0.5] }),
    node('boat', { scale: 1.16 }, [
      sprite('bubbles', ui('bubbles'), { at: [-176, -40] }),
      sprite('propeller', ui('propeller'), { at: [-148, -6] }),
      sprite('hull', ui('boat'), { at: [4, 30] }),
    ]),
  ]),
  'Submarine',
  { beam: 'Node', boat: 'Node', propeller: 'Node' },
);

/**
 * The tap area lies beside the runner in the tree, so it keeps its size and place while the boat
 * moves. The slots follow the order of `SHELLS`, which `Submarine` also uses to find a prize.
 */
const shellTrack = node('track', { size: [720, 100] }, [
  submarine,
  node('btn_center', { size: [330, 230], components: [component('GameButton', { Scale: false, PressSound: '' })] }),
  node(
    'reward_parent',
    {},
    SHELLS.map(({ x, y }) => ringSlot([x, y], shellCell, sprite('chooseFrame', ui('found')))),
  ),
]);

/**
 * The whole node is the button, while only the starfish inside it dances, so the red dot and the
 * tap area stay still.
 */
const starButton = withComponents(
  node('progressNode', { at: [276, 136], size: [120, 120] }, [
    sprite('satrCollectNode', ui('starfish'), { angle: -10 }),
    redDot('star_dot', { at: [44, 44] }),
  ]),
  component('GameButton'),
);

/**
 * The label, the bar and the starfish are grouped under `luck` because the view hides them
 * together when there is no luck goal. `run_dot` marks the upper right corner of the button for
 * ten draws: its right edge is at 154 + 170 = 324 and its top at -18 + 61 = 43.
 */
const controlPanel = frame('counter', 'window/teal', { size: [736, 440] }, [
  node('luck', {}, [
    label('lb_luck', '幸运值', { at: [-316, 130], align: 'left', style: { size: 27 } }),
    progressBar('bonus_points_pro_bar', { at: [4, 130], size: [436, 42], fill: 'gold' }),
    label('allProgressNum', '', { at: [4, 131], style: { size: 26, color: 0xffffff, outline: 3.4 } }),
    starButton,
  ]),
  withComponents(
    row('costClickNode', { at: [-206, 72], gap: 8, size: [250, 50] }, [
      label('lb_cost', '当前燃料', { style: { size: 25, color: TEXT_COLORS.soft } }),
      sprite('img_cost', 'shuzhi/pearl', { size: [44, 44] }),
      label('costHasNum', '0', { style: { size: 32 } }),
    ]),
    component('GameButton'),
  ),
  checkBox('toggle_skip', '跳过动画', { at: [130, 72], style: { size: 25 } }),
  costButton('btnRun1', '寻宝一次', { at: [-180, -18], size: [288, 122], skin: 'blue' }),
  costButton('btnRun10', '寻宝十次', { at: [154, -18], size: [340, 122] }),
  redDot('run_dot', { at: [318, 38] }),
  label('lb_hint', '活动期间挂机掉落将获得符文宝珠', { at: [0, -106], style: { size: 23, color: TEXT_COLORS.soft } }),
]);

/**
 * `blockNode` starts hidden. It comes after the panel and the help button but before the close
 * button, which therefore stays in front of it.
 */
export default layout(
  'activity/prefabs/views/ActView22',
  screen([
    pinned(sprite('sea', ui('sea')), { bottom: 270 }),
    pinned(shellTrack, { bottom: 724 }),
    pinnedToScreen(controlPanel, { bottom: -46 }),
    cornerTitle('深海寻宝'),
    pinned(
      row('time', { background: 'pill/dark', size: [0, 40], padding: [18, 0], align: 'none' }, [
        label('lb_time_name', '活动结束倒计时：', { style: { size: 21, color: TEXT_COLORS.lightSoft } }),
        label('lb_time', '', { style: { size: 21, color: TEXT_COLORS.number } }),
      ]),
      { top: 92, right: 20 },
    ),
    pinned(iconButton('btn_help', 'btn/help'), { top: 14, right: 92 }),
    hidden(tapLayer('blockNode')),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 14 }),
  ]),
);
