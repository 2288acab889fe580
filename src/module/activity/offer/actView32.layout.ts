import { layout } from '#component/kit';
import { GIFT_NAMES } from './giftNames';
import { giftLine, giftScreen, luckyBags } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView32',
  giftScreen(
    {
      title: '幸运礼包',
      names: GIFT_NAMES.ActView32,
      guest: 'husky_page',
      air: 'dawn',
      timeCaption: '剩余时间：',
      words: [
        giftLine('promise', '恭喜你成为幸运玩家,超值一元尽享福利！'),
        giftLine('hint', '(该礼包概率弹出，仅有一次机会)', false),
      ],
    },
    luckyBags(),
  ),
);
