/*
 * Shows the offers of an exchange shop together with the player's balance of the currencies they
 * cost. `updateView` and changes of currencies both lead to `showGoods`, which reads the offers
 * afresh. The shop is chosen by `code`, so one class can serve several activities.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { SwapCode } from '#rules/activities/swaps';
import { ResourseBarComponent } from '../../common/resource/ResourseBarComponent';
import { watchCurrencies } from '../../growth/watchCurrencies';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import './ActView122Item';
import { currenciesOf, swapsOf } from './swaps';

/** Exchange shop, drawn as a market stall. */
@RefClass
export class ActView122 extends ActivityBaseView {
  override skinName = 'activity/prefabs/views/ActView122';

  override addEvents(): void {
    super.addEvents();
    watchCurrencies(this, this.showGoods);
  }

  override updateView(): void {
    this.decorateTimer(this.label('lb_time'));
    this.decorateTitleImg(this.sprite('img_title'));
    this.showGoods();
  }

  /**
   * The currencies are derived from the offers on display, so the resource bar matches the prices
   * in the list.
   */
  private showGoods(): void {
    const swaps = swapsOf(this.code as SwapCode);
    this.component('list_items', ScrollerListComponent).dataProvider = swaps;
    const currencies = currenciesOf(swaps);
    this.component('resourceBar', ResourseBarComponent).setData({ data: currencies });
    // Hides the caption if there are several currencies, because they need its space.
    this.node('lb_own').active = currencies.length < 2;
  }
}
