/*
 * Describes the ActView334 view. Its first line is a `richText` node that sets its own position,
 * size and color, while the second comes from `giftTextLine`.
 */
import { layout, richText, TEXT_COLORS } from '#component/kit';
import { GIFT_NODE_NAMES } from './giftNodeNames';
import { giftScreen, giftTextLine } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView334',
  giftScreen({
    title: '超值礼包',
    names: GIFT_NODE_NAMES.ActView334,
    character: 'shiba_flame',
    textLines: [
      richText('topTipsTxt', 0, { at: [0, 14], style: { fontSize: 24, color: TEXT_COLORS.light } }),
      giftTextLine('topTips', '购买可立即获取下列奖励', false),
    ],
  }),
);
