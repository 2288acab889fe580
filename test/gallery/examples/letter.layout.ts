/*
 * Lays out a window for one letter: theme, text on a paper frame, gift icon, sender, and buttons
 * to receive or postpone. The text and the sender start empty.
 */
import { button, frame, label, layout, sprite, TEXT_COLORS, window } from '#component/kit';

/**
 * The text area of 500 by 400 leaves a margin of 30 at the sides and 20 above and below within the
 * paper.
 */
export default layout(
  'gallery/prefabs/letterPanel',
  window({ title: '邮件', size: [648, 860] }, [
    label('lb_theme', '联盟嘉奖', { at: [0, 330], style: { size: 30 } }),
    frame('paper', 'panel/biscuit', { at: [0, 60], size: [560, 440] }, [
      label('lb_text', '', {
        size: [500, 400],
        style: { size: 24, lineHeight: 38, horizontalAlign: 'left', verticalAlign: 'top' },
      }),
    ]),
    sprite('icon', 'shuzhi/gift', { at: [-200, -230], size: [88, 88] }),
    label('lb_from', '', {
      at: [60, -230],
      size: [360, 40],
      style: { color: TEXT_COLORS.stress, horizontalAlign: 'left' },
    }),
    button('btn_receive', '领取', { at: [110, -340] }),
    button('btn_later', '稍后', { at: [-120, -340], skin: 'blue' }),
  ]),
);
