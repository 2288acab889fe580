import { layout, richText, textColors } from '#component/kit';
import { GIFT_NAMES } from './giftNames';
import { giftLine, giftScreen } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView334',
  giftScreen({
    title: '超值礼包',
    names: GIFT_NAMES.ActView334,
    guest: 'shiba_flame',
    words: [
      richText('topTipsTxt', 0, { at: [0, 14], style: { fontSize: 24, color: textColors.light } }),
      giftLine('topTips', '购买可立即获取下列奖励', false),
    ],
  }),
);
