/*
 * Fills a purchase panel from the current state of a pass: the hero, two lists of summed rewards,
 * the price button and the timer. Subclasses supply the skin and the code, and may replace the
 * hero or add their own parts after the shared update.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { sumTriples } from '#config/growth/costs';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { getPaidRewards, type PassCode } from '#rules/activities/passes';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { PriceButton } from '../../common/offer/PriceButton';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import { createPaidSideOffer, passOf } from './passes';

/** Sells the paid rewards of a pass. Lists all of them, and separately those that the player can claim at once. */
@RefClass
export abstract class PassPanel<C extends PassCode> extends ActivityBasePanel<C> {
  /** Code of the hero that is shown in the panel. */
  protected get heroCode(): number {
    return 41000402;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
  }

  override updateView(_viewData?: unknown): void {
    const pass = passOf(this.code as C);
    // Once the pass is bought, nothing is left to sell, so the next update closes the panel. The
    // same happens if the pass doesn't exist.
    if (!pass || pass.state.isPurchase) {
      this.close();
      return;
    }
    const { levels, state } = pass;
    // The reached level limits the result to rewards claimable right after the purchase. The call
    // without a level below returns those of the whole pass.
    const claimableNow = getPaidRewards(levels, state.level);
    this.component('heroDynamicModel', HeroDynamicModel).code = this.heroCode;
    this.component('gp_allRewards', ScrollerListComponent).dataProvider = sumTriples(getPaidRewards(levels)).map(
      toRecord,
    );
    this.component('gp_rewards', ScrollerListComponent).dataProvider = sumTriples(claimableNow).map(toRecord);
    this.component('btn_buy', PriceButton).offer = createPaidSideOffer(this.code as C);
    this.decorateTimer(this.label('lb_time'));
  }
}
