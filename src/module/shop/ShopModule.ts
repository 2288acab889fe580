import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { SBuyRecord_Shop_S2C, ShopType_Shop_Enum, SShopInfo_Shop_S2C } from '#proxy/ShopProto';
import { EntityLinks } from '../entity/EntityLinks';
import { ShopProxy } from './ShopProxy';

export enum ShopModuleEventType {
  SHOP_INFO_UPDATE,
}

interface Args {
  [ShopModuleEventType.SHOP_INFO_UPDATE]: [{ shopType: ShopType_Shop_Enum }];
}

interface ShopInfo {
  readonly type: ShopType_Shop_Enum;
  /** Free refreshes that are left. */
  readonly count: number;
  /** Refreshes that were bought. */
  readonly buyCount: number;
  readonly lRCD: number;
  readonly buyRecords: readonly SBuyRecord_Shop_S2C[];
}

/** The shop that the server told of last. */
@MVCRegister
@RefClass
export class ShopModule extends BaseModule<Events<ShopModuleEventType, Args>> {
  static get Ins(): ShopModule {
    return singleton(ShopModule);
  }

  curShopInfo: ShopInfo | null = null;

  override onLoad(): void {
    EntityLinks.Ins.getBuyRecords = (shopType, take) =>
      this.getShopInfo(shopType, () =>
        take((this.curShopInfo?.buyRecords ?? []).map(({ id = 0, grid = 0 }) => ({ id, grid }))),
      );
  }

  override onExitGame(): void {
    this.curShopInfo = null;
  }

  /** The callback finds the answer in `curShopInfo`. */
  getShopInfo(type: ShopType_Shop_Enum, done?: () => void): void {
    ShopProxy.Ins.GetShopInfoRequest({ type }, [done]);
  }

  updateShopInfo({ type, info }: { type?: ShopType_Shop_Enum; info?: SShopInfo_Shop_S2C }): void {
    if (!type) return;
    const { count = 0, buyCount = 0, lRCD = 0, buyRecords = [] } = info ?? {};
    this.curShopInfo = { type, count, buyCount, lRCD, buyRecords };
    this.dispatchEvent(ShopModuleEventType.SHOP_INFO_UPDATE, { shopType: type });
  }
}
