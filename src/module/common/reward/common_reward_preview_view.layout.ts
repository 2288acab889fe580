/*
 * Lays out a preview of rewards: title, tip line without initial text, a band with the grid, and a
 * hint to tap the empty area to close.
 */
import { celebrationTitle, frame, label, layout, rewardGrid, screen, TEXT_COLORS } from '#component/kit';

export default layout(
  'resources/prefabs/view/entites/common_reward_preview_view',
  screen([
    celebrationTitle('ui_jiangliyulan_1', 300),
    label('tip_lb', '', { at: [0, 206], size: [640, 40], style: { size: 26, color: TEXT_COLORS.light, outline: 3.5 } }),
    frame('band', 'scrim/band', { at: [0, -104], size: [720, 572] }, [rewardGrid('rewards', 540)]),
    label('hint', '点击空白区域关闭', { at: [0, -430], style: { color: TEXT_COLORS.lightSoft, outline: 3 } }),
  ]),
);
