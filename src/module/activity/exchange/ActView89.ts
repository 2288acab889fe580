/*
 * Lists the leftover items that can be exchanged, with the balances above them. `getDataList`
 * gives each row a status, and `onBtnTap` uses it to open the purchase pop-up or explain why
 * nothing can be exchanged. Opening the page also marks it as seen, which turns off its red dot
 * for the day.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { maxAffordable, type Offer, priceOf } from '../../common/offer/Offer';
import { ResourseBarComponent } from '../../common/resource/ResourseBarComponent';
import { watchCurrencies } from '../../growth/watchCurrencies';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { type ActivityRow, sortRows } from '../common/list/ActivityRow';
import { markSeenToday } from './markSeenToday';
import { currenciesOf, swapsOf } from './swaps';

const { AVAILABLE, RECEIVED, UNAVAILABLE } = REWARD_STATUS;

/** Page that exchanges leftover items for materials that heroes need. */
@RefClass
export class ActView89 extends ActCommonListView {
  override readonly skinName = 'activity/prefabs/views/ActView89';
  override code = Code.ItemExchange;
  private resourceBar!: ResourseBarComponent;

  /**
   * `getDataList` uses the resource bar, so it has to be looked up before the rows are built.
   */
  override init(root: Node, isWindow?: boolean): void {
    super.init(root, isWindow);
    this.resourceBar = this.component('resourceBar', ResourseBarComponent);
  }

  override addEvents(): void {
    super.addEvents();
    watchCurrencies(this, this.showRows);
    markSeenToday();
  }

  override getDataList(): ActivityRow[] {
    const swaps = swapsOf(Code.ItemExchange);
    this.resourceBar.setData({ data: currenciesOf(swaps) });
    // The cost is renamed to `costs`, because the row's own `ext` carries the offer to `onBtnTap`.
    return sortRows(
      swaps.map(({ offer, ext: costs, ...swap }): ActivityRow => {
        // The limit is checked first: at 5 of 5 a row is used up, even if the player could pay
        // again. At 2 of 5 it depends on whether at least one exchange is affordable.
        const status = swap.key >= swap.max ? RECEIVED : maxAffordable(offer) > 0 ? AVAILABLE : UNAVAILABLE;
        return {
          ...swap,
          activityCode: this.code,
          status,
          price: costs[0],
          count: `${swap.key}/${swap.max}`,
          btnLabel: '兑换',
          reason: status === UNAVAILABLE ? '道具不足' : undefined,
          ext: offer,
          btnFunc: (row) => this.onBtnTap(row),
        };
      }),
    );
  }

  override onBtnTap({ status, id, key, max, rewards, reason, ext }: ActivityRow): void {
    // Rows that are used up have no `reason`, so they fall back to the message that the item was
    // already exchanged.
    if (status !== AVAILABLE) {
      PopMgr.Ins.showReason(reason ?? '已换取');
      return;
    }
    const offer = ext as Offer;
    // The count is capped by what the player can afford. With a limit of 5 and 2 exchanges made,
    // `limitTip` shows 3 left.
    UIMgr.Ins.openByName('ItemBuyView', UILayerType.View, {
      rewards,
      costs: priceOf(offer),
      canMaxBuyCount: maxAffordable(offer),
      hasBuyCount: key,
      btnLabel: '兑换',
      costTip: '兑换消耗',
      limitTip: `剩余兑换次数${max - key}`,
      ext: { id, activityCode: this.code },
      getCurrent: offer.getCurrent,
      buyFunc: (num: number) => offer.buy(num, () => {}),
    });
  }
}
