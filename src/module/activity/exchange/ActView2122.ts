/*
 * Lists the offers of an exchange activity, chosen by `code`, and rebuilds the rows when
 * currencies change.
 */
import { RefClass } from '#engine/base/ClassUtils';
import type { SwapCode } from '#rules/activities/swaps';
import { watchCurrencies } from '../../growth/watchCurrencies';
import { ActCommonListPanel } from '../common/list/ActCommonListPanel';
import './ActView2122ItemCom';
import { swapsOf } from './swaps';

/** Panel that exchanges items earned in a festival's mini-game. */
@RefClass
export class ActView2122 extends ActCommonListPanel {
  override readonly skinName = 'activity/prefabs/views/ActView2122';

  override addEvents(): void {
    super.addEvents();
    watchCurrencies(this, this.showRows);
  }

  /**
   * Assigning a new list refreshes the amounts owned, which the rows read while rendering.
   */
  protected override showRows(): void {
    this.list.dataProvider = swapsOf(this.code as SwapCode);
  }
}
