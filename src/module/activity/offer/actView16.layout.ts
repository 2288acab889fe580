import { layout } from '#component/kit';
import { GIFT_NAMES } from './giftNames';
import { giftLine, giftScreen, luckyBags } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView16',
  giftScreen(
    {
      title: '冲级礼包',
      names: GIFT_NAMES.ActView16,
      guest: 'corgi_knight',
      air: 'dawn',
      words: [giftLine('promise', '升到20级啦！接下来最缺的都在这里'), giftLine('hint', '错过就没有了', false)],
    },
    luckyBags(),
  ),
);
