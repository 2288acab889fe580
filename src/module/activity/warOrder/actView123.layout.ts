/*
 * Describes the screen of the daily task pass by handing its own parts to the shared pass screen:
 * the title, the header of the level column, the progress area and the nodes at the bottom.
 */
import { button, commonButton, hidden, label, layout, node, progressBar, sprite } from '#component/kit';
import { passScreen, priceTag, ui } from './passElements';

/**
 * The level and the hint both start at x = -322, so their left edges line up. The progress number
 * comes after the bar because it lies on top of it. The seal is hidden as a whole, picture and
 * text together.
 */
export default layout(
  'activity/prefabs/views/ActView123',
  passScreen({
    title: '历练战令',
    levelHeader: '达到等级',
    progress: [
      label('lb_level', '', { at: [-322, 20], align: 'left', size: [120, 44], style: { size: 34 } }),
      progressBar('bonus_points_pro_bar', { at: [-16, 20], size: [380, 32], fill: 'gold' }),
      label('allProgressNum', '', { at: [-16, 21], style: { size: 23, color: 0xffffff, outline: 3.2 } }),
      label('lb_hint', 'Ps:完成日常任务可获得提升历练战令的经验', {
        at: [-322, -20],
        align: 'left',
        size: [500, 34],
        style: { size: 22 },
      }),
      button('jumpBtn', '前往', { at: [262, 2], size: [140, 72], skin: 'green' }),
    ],
    bottomNodes: [
      commonButton('btn_buy', '解锁豪华奖励', { at: [0, -4], size: [400, 100] }),
      priceTag('lb_use'),
      hidden(
        node('seal', { at: [258, 14], angle: -10 }, [
          sprite('seal_picture', ui('seal')),
          label('mult_lb', '', {
            size: [76, 64],
            style: { size: 25, color: 0xfff2a6, outline: 3.4, outlineColor: 0x6e1710 },
          }),
        ]),
      ),
    ],
  }),
);
