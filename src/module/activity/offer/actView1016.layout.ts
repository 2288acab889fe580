import { layout } from '#component/kit';
import { GIFT_NAMES } from './giftNames';
import { giftLine, giftScreen } from './giftScreen';

export default layout(
  'activity/prefabs/views/ActView1016',
  giftScreen({
    title: '赏月礼盒',
    names: GIFT_NAMES.ActView1016,
    guest: 'poodle_sweet',
    air: 'moon',
    burst: { name: 'lb_times', text: '' },
    words: [giftLine('promise', '超值!'), giftLine('hint', '和商店里的钻石价相比', false)],
  }),
);
