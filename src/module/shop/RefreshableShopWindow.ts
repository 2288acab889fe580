import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { TimerComponent } from '#component/widget/TimerComponent';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import { priceOf } from '../common/offer/Offer';
import { createRefreshOffer, refreshShop } from './refreshShop';
import { ShopModule } from './ShopModule';
import { ShopWindow } from './ShopWindow';

/** Base of shop windows with a button that replaces the goods. */
@RefClass
export abstract class RefreshableShopWindow extends ShopWindow {
  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_refresh', () => refreshShop(this.shopType, this.getButton('btn_refresh')));
  }

  protected showPrice(): void {
    const button = this.component('btn_refresh', ColorCostBtnComponent);
    const { count = 0 } = ShopModule.Ins.infoOf(this.shopType) ?? {};
    if (count > 0) button.remark = `免费${count}次`;
    else {
      const offer = createRefreshOffer(this.shopType);
      button.price = offer ? priceOf(offer) : [];
    }
  }

  /** Counts down to `end`, the time at which the server changes the shop. Then requests the shop's new state. */
  protected countDownTo(end: number): void {
    const secondsLeft = end - TimerManager.Ins.getServerTime();
    const timer = this.component('lb_time', TimerComponent);
    timer.node.active = secondsLeft > 0;
    if (secondsLeft > 0) timer.setLeftTime(secondsLeft + 1, () => ShopModule.Ins.getShopInfo(this.shopType));
  }
}
