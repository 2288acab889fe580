/*
 * Describes the ActView16 view with the dawn sky and two text lines, and passes the result of
 * `luckyBags` to `giftScreen` as its second argument.
 */
import { layout } from '#component/kit';
import { GIFT_NODE_NAMES } from './giftNodeNames';
import { giftScreen, giftTextLine, luckyBags } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView16',
  giftScreen(
    {
      title: '冲级礼包',
      names: GIFT_NODE_NAMES.ActView16,
      character: 'corgi_knight',
      sky: 'dawn',
      textLines: [
        giftTextLine('promise', '升到20级啦！接下来最缺的都在这里'),
        giftTextLine('hint', '错过就没有了', false),
      ],
    },
    luckyBags(),
  ),
);
