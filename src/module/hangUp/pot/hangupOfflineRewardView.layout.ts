/*
 * Lays out the screen that shows what the pot has collected and lets the player take it. The parts
 * are built as constants first and then put together around the tub. Texts that change, such as
 * `countdownLb` and `lb_curTime`, are empty here and are filled by node name.
 */
import {
  button,
  celebrationBackdrop,
  checkBox,
  component,
  frame,
  itemCell,
  label,
  layout,
  node,
  redDot,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  title,
  withComponents,
} from '#component/kit';

const picturePath = (name: string): string => `hangup/ui/pot/${name}`;

/**
 * Animation of the tub. The layout refers to it so that both load together; otherwise the tub would be empty at first.
 */
const TUB_SKELETON = {
  skeletonData: { asset: 'SkeletonData', path: 'hangup/spine/ui_guajijiangli' },
  animation: 'ui_guajijiangli',
  loop: true,
};

/**
 * The caption is aligned left and the time right, so both grow towards the middle of the plate and
 * keep their distance from its edges, even when the caption changes because the pot is full.
 */
const timeDisplay = frame('time', picturePath('plate'), { at: [0, 5], size: [420, 58] }, [
  label('lb_caption', '已累积产出：', {
    at: [-174, 1],
    align: 'left',
    style: { size: 25, color: TEXT_COLORS.lightSoft },
  }),
  label('countdownLb', '', { at: [180, 1], align: 'right', style: { size: 40, color: TEXT_COLORS.number } }),
]);

const rewardTray = frame('tray', picturePath('tray'), { at: [0, -173], size: [628, 266] }, [
  scrollerList('ScrollView_reward', {
    size: [612, 246],
    type: 'grid',
    gap: 10,
    padding: [6, 6],
    item: itemCell('base_item', { type: 'CountingItem', props: { touchEnable: true } }),
  }),
]);

const friendButton = button('btn_firendAdd', '好友助力', { size: [200, 56], skin: 'blue' });
// Moves the caption to the right to make room for the hands at x = -68. This relies on `button`
// putting the caption first among the children.
friendButton.children![0].at = [18, 4];
// The button is 200 × 56, so its upper right corner is at (100, 28), and the dot at (94, 22) sits
// just inside it.
friendButton.children!.push(
  sprite('hands', picturePath('friends'), { at: [-68, 4] }),
  redDot('img_friendDot', { at: [94, 22] }),
);

/** The time limit of the pot, and the buttons that raise it. */
const limitRow = row('limits', { at: [0, -349], gap: 16 }, [
  row('gp_buyTime', { size: [100, 56], background: 'pill/cocoa' }, [
    node('edge', { size: [12, 56] }),
    sprite('clock', picturePath('clock')),
    label('lb_curTime', '', { size: [196, 40], style: { size: 25, color: TEXT_COLORS.light } }),
    button('btn_buyTime', '永久加钟', { size: [152, 56], skin: 'green' }),
    node('end', { size: [2, 56] }),
  ]),
  friendButton,
]);

/**
 * `BlockInput` keeps taps on the tub from reaching what lies below it.
 */
export default layout(
  'hangup/prefabs/view/hangupOfflineRewardView',
  screen([
    celebrationBackdrop(220),
    node('bath', {}, [
      node('bathers', { components: [component('GameSpine', TUB_SKELETON)] }),
      withComponents(sprite('tub', picturePath('tub'), { at: [0, -173] }), component('BlockInput')),
      sprite('paws', picturePath('paws'), { at: [90, 120] }),
      timeDisplay,
      rewardTray,
      limitRow,
      title('挂机奖励', [0, 541]),
      button('blueButton', '一键领取', { at: [0, -504], size: [360, 100] }),
      checkBox('toggle_subscript', '订阅离线收益', { at: [0, -594], style: { color: 0xdcebff } }),
    ]),
  ]),
);
