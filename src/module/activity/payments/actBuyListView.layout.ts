/*
 * Builds the list page of the week cards, with a bar that holds a tip and a price button.
 * ActView31 hides the bar when there is no offer and writes the tip only while the card can be
 * bought.
 */
import { frame, label, layout, TEXT_COLORS } from '#component/kit';
import { priceButton } from '../../common/offer/offerElements';
import { listPage } from '../common/list/listPage';

export default layout(
  'activity/prefabs/views/ActBuyListView',
  listPage(
    frame('buyNode', 'panel/leather', { size: [700, 112] }, [
      label('tip_buy', '', {
        at: [-320, 0],
        align: 'left',
        size: [400, 80],
        style: { size: 25, color: TEXT_COLORS.lightSoft },
      }),
      priceButton('ColorBtn_buy', '购买', { at: [216, 2], size: [270, 104], scale: 0.8 }),
    ]),
  ),
);
