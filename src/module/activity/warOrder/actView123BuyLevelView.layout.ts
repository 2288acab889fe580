/*
 * Describes the window for buying pass levels, from top to bottom: the level reached afterwards,
 * the rewards this unlocks, the chooser for the number of levels and the button with the cost.
 */
import { costButton, label, layout, quantityChooser, rewardTray, row, TEXT_COLORS, window } from '#component/kit';

export default layout(
  'activity/prefabs/views/ActView123BuyLevelView',
  window({ title: '兑换等级', size: [640, 640] }, [
    row('reached', { at: [0, 196], gap: 8 }, [
      label('reached_caption', '兑换后可提升至', { style: { size: 28 } }),
      label('lb_use', '', { style: { size: 36, color: TEXT_COLORS.warning } }),
    ]),
    label('lb_unlocked', '可解锁以下奖励', { at: [0, 140], style: { size: 25, color: TEXT_COLORS.stress } }),
    rewardTray('gp_allRewards', { at: [0, 44], size: [560, 142] }),
    quantityChooser('mult_opt_group', { at: [0, -80], scale: 0.9 }),
    costButton('btn_buy', '升级', { at: [0, -196] }),
  ]),
);
