/*
 * Describes the ActView2 view through `giftScreen` settings alone; it names no sky and passes no
 * extra nodes as a second argument.
 */
import { layout } from '#component/kit';
import { GIFT_NODE_NAMES } from './giftNodeNames';
import { giftScreen, giftTextLine } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView2',
  giftScreen({
    title: '首充特惠',
    names: GIFT_NODE_NAMES.ActView2,
    character: 'samoyed_snow',
    textLines: [
      giftTextLine('promise', '首充欢乐购：首充特惠，仅限一次'),
      giftTextLine('hint', '每位元帅的生涯里只有这一份', false),
    ],
  }),
);
