/*
 * Lays out the window that sells a permanently longer time limit for the pot. Two tubs with an
 * arrow between them compare the limit before and after the purchase. Their tags and the countdown
 * start as empty strings, so the view that uses the layout has to fill them, finding the nodes by
 * name.
 */
import {
  commonButton,
  label,
  layout,
  type NodeSpec,
  node,
  row,
  sheet,
  sprite,
  TEXT_COLORS,
  tag,
  window,
} from '#component/kit';

const picturePath = (name: string): string => `hangup/ui/pot/${name}`;

/** A tub with a label for the hours that it collects. */
const tubWithLabel = (name: string, picture: string, width: number): NodeSpec =>
  node(`bath_${name}`, { size: [width, 260] }, [
    sprite(picture, picturePath(picture), { at: [0, 26] }),
    { ...tag(name, '', { at: [0, -104], size: [150, 48] }), name: `tag_${name}` },
  ]);

/**
 * The tubs and gaps take 200 + 280 + 2 × 4 = 488, about 449 at a scale of 0.92. That leaves some
 * 115 of the sheet's 564 for the arrow.
 */
export default layout(
  'hangup/prefabs/view/hangupBuyOfflineTimeView',
  window({ title: '永久加钟', size: [648, 650] }, [
    sheet({ at: [0, 82], size: [564, 300], background: 'biscuit' }, [
      row('baths', { gap: 4, scale: 0.92 }, [
        tubWithLabel('curTime', 'tight', 200),
        sprite('arrow', 'player/ui/arrow'),
        tubWithLabel('toTime', 'wide', 280),
      ]),
    ]),
    label('desc', '永久提升挂机收益时长和离线推图时长', { at: [0, -106], size: [580, 40], style: { size: 26 } }),
    row('time_left', { at: [0, -148], gap: 4 }, [
      label('lb_left', '估计剩余时间：', { style: { color: TEXT_COLORS.soft } }),
      label('countdownLb', '', { style: { color: TEXT_COLORS.warning } }),
    ]),
    commonButton('btn_buyTime', '兑换', { at: [0, -228], size: [280, 88] }),
  ]),
);
