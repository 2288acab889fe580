/*
 * Describes the window for paying an order by link: a card with its name and price, a guide, and a
 * button that copies the link.
 */
import { button, frame, label, layout, richText, sheet, sprite, TEXT_COLORS, window } from '#component/kit';

/**
 * The guide is anchored at its left edge, so an x of -262, half its width of 524, centres it in
 * the sheet.
 */
export default layout(
  'recharge/prefabs/QQIOSRechargePanel',
  window({ title: '充值指引', size: [648, 640] }, [
    frame('order', 'panel/card', { at: [0, 186], size: [572, 108] }, [
      sprite('note', 'recharge/ui/note', { at: [-224, 3], scale: 1.15 }),
      label('lb_name', '', { at: [-170, 3], align: 'left', size: [260, 40], style: { size: 30 } }),
      label('lb_price', '', {
        at: [256, 3],
        align: 'right',
        size: [150, 44],
        style: { size: 34, color: TEXT_COLORS.warning },
      }),
    ]),
    sheet({ at: [0, -18], size: [572, 276], background: 'biscuit' }, [
      richText('rt_guide', 524, { at: [-262, 118], anchor: [0, 1], style: { fontSize: 26, lineHeight: 38 } }),
    ]),
    button('btn_copy', '复制链接', { at: [0, -220], size: [280, 88] }),
  ]),
);
