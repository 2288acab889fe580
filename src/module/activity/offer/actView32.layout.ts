/*
 * Describes the ActView32 view with the dawn sky, two text lines and its own caption for the time,
 * and adds the result of `luckyBags` as second argument.
 */
import { layout } from '#component/kit';
import { GIFT_NODE_NAMES } from './giftNodeNames';
import { giftScreen, giftTextLine, luckyBags } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView32',
  giftScreen(
    {
      title: '幸运礼包',
      names: GIFT_NODE_NAMES.ActView32,
      character: 'husky_page',
      sky: 'dawn',
      timeCaption: '剩余时间：',
      textLines: [
        giftTextLine('promise', '恭喜你成为幸运玩家,超值一元尽享福利！'),
        giftTextLine('hint', '(该礼包概率弹出，仅有一次机会)', false),
      ],
    },
    luckyBags(),
  ),
);
