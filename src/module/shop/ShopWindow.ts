import { UnlockMgr, UnlockMgrEventType } from '#core/unlock/UnlockMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { watchCurrencies } from '../growth/watchCurrencies';
import type { ShopViewData } from './ShopMgr';
import { ShopModule, ShopModuleEventType } from './ShopModule';

/** Base of the windows that show one shop. They ignore updates of other shops. */
@RefClass
export abstract class ShopWindow extends BaseView<ShopViewData> {
  override isOpaque = true;
  protected shopType = Shop.ShopTypeRefresh;
  private onCloseCB: ShopViewData['onCloseCB'];

  override initRunData({ shopType = Shop.ShopTypeRefresh, onCloseCB }: ShopViewData = {}): void {
    this.shopType = shopType;
    this.onCloseCB = onCloseCB;
  }

  override addEvents(): void {
    this.onTap('img_back', this.close);
    this.listen(ShopModule.Ins, ShopModuleEventType.SHOP_INFO_UPDATE, (_, [{ shopType }]) => {
      if (shopType === this.shopType) this.runOnNextFrame(this.showShop);
    });
    this.listen(UnlockMgr.Ins, UnlockMgrEventType.UnlockTypeUpdate, () => this.runOnNextFrame(this.showShop));
    watchCurrencies(this, this.showShop);
  }

  override updateView(): void {
    this.showShop();
  }

  override perClose(): void {
    this.onCloseCB?.();
  }

  protected abstract showShop(): void;
}
