/*
 * Lays out the pop-up as the common detail screen with two buttons, one for full details and one
 * with the price.
 */
import { button, buttonRow, costButton, layout } from '#component/kit';
import { simpleDetailScreen } from '../../bag/detail/simpleDetailScreen';

export default layout(
  'activity/prefabs/views/ActView122_item_BuyVIew',
  simpleDetailScreen([
    buttonRow([
      button('btn_left', '详情', { size: [200, 84], skin: 'blue' }),
      costButton('btn_buy', '兑换', { size: [240, 104] }),
    ]),
  ]),
);
