/*
 * Lays out the result screen of a run: the victory scene, a line of text and the rewards share the
 * node `shaken`, while the confirm button lies outside it and so doesn't move with them.
 */
import { button, celebrationBackdrop, frame, itemCell, label, layout, listSheet, node, screen } from '#component/kit';
import { groupHeading, resultPicture, victoryScene } from '../../battle/result/victoryScene';

/**
 * The properties after the spread replace those of the sheet. Anchored at its top, `reward_bg`
 * grows downwards when the view sets its height. Six cells of 92 with gaps of 8 take 592 pixels.
 */
const rewardList = node('gp_reward', { at: [0, -262] }, [
  {
    ...listSheet('ScrollView_reward', {
      size: [660, 276],
      background: 'sheet',
      type: 'grid',
      heightAbove: 36,
      hasSleepingPup: false,
      gap: [8, 8],
      padding: [22, 14],
      props: { autoFitCenter: true },
      item: itemCell('reward', { width: 92, props: { touchEnable: true } }),
    }),
    name: 'reward_bg',
    anchor: [0.5, 1],
  },
  groupHeading('累积获得以下奖励', 10, resultPicture('ribbon')),
]);

export default layout(
  'canyon/prefabs/view/canyon_battle_result_view',
  screen([
    celebrationBackdrop(340),
    node('shaken', { at: [0, 70] }, [
      victoryScene('ui_shengli_1', 'img2', 'img1'),
      frame('passed', 'pill/red', { at: [0, -178], size: [520, 66] }, [
        label('pass_stage_tip_lb', '', {
          at: [0, 2],
          size: [480, 50],
          style: { size: 33, color: 0xfff6d8, outline: 4, outlineColor: 0x6e1710 },
        }),
      ]),
      rewardList,
    ]),
    button('comfirm_btn', '确定', { at: [0, -556], size: [260, 100] }),
  ]),
);
