import { ShopWorkLO } from '#config/tables/shop';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import { ShopType_Shop_Enum as Shop, type ShopWorkType_Shop_Enum as Work } from '#proxy/ShopProto';
import { ShopModule } from './ShopModule';
import { isActivityShop } from './shopTabs';

/** Data with which a shop window opens. */
export interface ShopViewData {
  readonly shopType?: Shop;
  readonly workType?: Work;
  readonly onCloseCB?: () => void;
}

@RefClass
export class ShopMgr {
  static get Ins(): ShopMgr {
    return singleton(ShopMgr);
  }

  /** Opens the window for shops whose goods can be refreshed. */
  openByType(viewData: ShopViewData): void {
    this.open('ShopRefreshView', viewData);
  }

  /** Opens the window for shops with permanent goods. Shops that belong to an activity have a separate window. */
  openShop(shopType: Shop): void {
    ShopModule.Ins.curShopType = shopType;
    this.open(isActivityShop(shopType) ? 'MidAutumnStoreView' : 'ShopUI', { shopType });
  }

  loginFinalDone(): void {
    ShopModule.Ins.getShopInfo(Shop.ShopTypeShare);
  }

  private open(view: string, viewData: ShopViewData): void {
    const { shopType } = viewData;
    if (!shopType) return;
    const show = () => {
      const workType = ShopWorkLO.get(shopType)?.workType;
      if (workType !== undefined) UIMgr.Ins.openByName(view, UILayerType.View, { ...viewData, workType });
    };
    ShopModule.Ins.getShopInfo(shopType, UIMgr.Ins.ifViewsUnchanged(show));
  }
}
