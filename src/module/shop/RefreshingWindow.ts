import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { refreshPrice, refreshShop } from './refreshShop';
import { ShopModule } from './ShopModule';
import { ShopWindow } from './ShopWindow';

/** A shop that has other goods for whoever asks. */
@RefClass
export abstract class RefreshingWindow extends ShopWindow {
  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_refresh', () => refreshShop(this.shopType, this.button('btn_refresh')));
  }

  protected showPrice(): void {
    const button = this.part('btn_refresh', ColorCostBtnComponent);
    const { count = 0 } = ShopModule.Ins.infoOf(this.shopType) ?? {};
    if (count > 0) button.remark = `免费${count}次`;
    else [button.cost] = refreshPrice(this.shopType).map(toRecord);
  }
}
