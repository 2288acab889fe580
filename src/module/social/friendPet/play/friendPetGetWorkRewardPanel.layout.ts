/*
 * Lays out the full-screen scene for finished work: the worker, the pet's name, the time worked,
 * the rewards and the button to collect them. Children are listed from back to front, so the
 * backdrop and the effects lie behind the worker. Shadow, dog and basket share one node, so
 * `SwayAnimation` moves them together.
 */
import {
  button,
  celebrationBackdrop,
  characterModel,
  component,
  effect,
  frame,
  label,
  layout,
  node,
  rewardList,
  richText,
  row,
  screen,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { uiPath } from '../petElements';

/** The worker, who carries the pay home. */
const workerWithPay = withComponents(
  node('homeward', { at: [0, -26] }, [
    sprite('shadow', 'shadow', { at: [0, 0] }),
    characterModel('petHead', '', { scale: 0.62, props: { animation: 'daiji' } }),
    sprite('basket', uiPath('auto/mengchong_img_gouliang3'), { at: [150, 58], scale: 0.9 }),
  ]),
  component('SwayAnimation', { angle: 1.5, seconds: 1.8 }),
);

/**
 * The time line and its ground are siblings that meet at y = -74, so they have to be moved
 * together. The same holds for the children of `petGroup` only as a whole: moving that node takes
 * both along.
 */
export default layout(
  'friendPet/prefabs/friendPetGetWorkRewardPanel',
  screen([
    celebrationBackdrop(120),
    effect('topEffect2', 'ui_dagongwancheng_02', { at: [0, 420] }),
    effect('topEffect', 'ui_dagongwancheng_01', { at: [0, 420] }),
    workerWithPay,
    node('petGroup', { at: [0, 312] }, [
      frame('name_ground', 'pill/cocoa', { size: [300, 48] }),
      label('petName', '', { size: [270, 40], style: { size: 26, color: TEXT_COLORS.light } }),
    ]),
    frame('time_ground', 'pill/dark', { at: [0, -74], size: [360, 46] }),
    row('time_line', { at: [0, -74], gap: 6 }, [
      label('timeTips', '打工时长:', { style: { size: 25, color: TEXT_COLORS.lightSoft } }),
      label('workTime', '', { style: { size: 27, color: TEXT_COLORS.number } }),
    ]),
    richText('workTips', 620, { at: [0, -140], style: { fontSize: 28, lineHeight: 42, horizontalAlign: 'center' } }),
    rewardList('rewardList', { at: [0, -254] }),
    button('getRewardBtn', '领取奖励', { at: [0, -404], size: [320, 108] }),
  ]),
);
