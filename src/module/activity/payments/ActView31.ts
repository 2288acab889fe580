/*
 * Adds a purchase bar to the payment list for week cards. The base view handles the daily rows,
 * and updateView then builds the card's offer and hands it to the price button.
 */
import { RefClass } from '#engine/base/ClassUtils';
import type { WeekCardCode } from '#rules/activities/weekCards';
import { remainingPurchases } from '../../common/offer/Offer';
import { PriceButton } from '../../common/offer/PriceButton';
import type { ActivityViewData } from '../common/page/withActivity';
import { PaymentListView } from './PaymentListView';
import { createWeekCardOffer } from './weekRows';

/** Daily rewards for players who have bought the week card. */
@RefClass
export class ActView31 extends PaymentListView {
  override readonly skinName = 'activity/prefabs/views/ActBuyListView';

  override updateView(viewData: ActivityViewData): void {
    super.updateView(viewData);
    // This class sets no code itself, and ActView7087 inherits this method unchanged.
    const offer = createWeekCardOffer(this.code as WeekCardCode);
    const canBuy = offer !== undefined && remainingPurchases(offer) > 0;
    // There is no offer while the config or the data is absent, and the bar is hidden then.
    this.node('buyNode').active = offer !== undefined;
    this.component('ColorBtn_buy', PriceButton).offer = offer;
    this.label('tip_buy').string = canBuy ? '购买后可领取当前及之前的所有奖励' : '';
  }
}
