/*
 * Describes the ActView1016 view as settings for `giftScreen`, with the moon sky, a star badge
 * whose text is empty here, and two text lines.
 */
import { layout } from '#component/kit';
import { GIFT_NODE_NAMES } from './giftNodeNames';
import { giftScreen, giftTextLine } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView1016',
  giftScreen({
    title: '赏月礼盒',
    names: GIFT_NODE_NAMES.ActView1016,
    character: 'poodle_sweet',
    sky: 'moon',
    starBadge: { name: 'lb_times', text: '' },
    textLines: [giftTextLine('promise', '超值!'), giftTextLine('hint', '和商店里的钻石价相比', false)],
  }),
);
