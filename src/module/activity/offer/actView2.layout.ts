import { layout } from '#component/kit';
import { GIFT_NAMES } from './giftNames';
import { giftLine, giftScreen } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView2',
  giftScreen({
    title: '首充特惠',
    names: GIFT_NAMES.ActView2,
    guest: 'samoyed_snow',
    words: [
      giftLine('promise', '首充欢乐购：首充特惠，仅限一次'),
      giftLine('hint', '每位元帅的生涯里只有这一份', false),
    ],
  }),
);
