import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { type GoodsId, PriceList, type RechargeInfo } from '../common/offer/PriceList';
import { PlayerLinks } from '../player/PlayerLinks';
import type { PurchaseVO } from './PurchaseVO';
import { RechargeMgr } from './RechargeMgr';

export enum RechargeModuleEventType {
  GoodListUpdated,
  RechargeMainViewClose,
  RechargeActivityChanged,
}

/** What the player can buy for money, and the purchase that is on its way. */
@MVCRegister
@RefClass
export class RechargeModule extends BaseModule<Events<RechargeModuleEventType>> {
  static get Ins(): RechargeModule {
    return singleton(RechargeModule);
  }

  purchaseInfo: PurchaseVO | undefined;

  get goodList(): readonly RechargeInfo[] {
    return PriceList.Ins.goods ?? [];
  }

  set goodList(goods: readonly RechargeInfo[]) {
    PriceList.Ins.replace(goods);
    this.dispatchEvent(RechargeModuleEventType.GoodListUpdated);
  }

  override onEnterGame(): void {
    PlayerLinks.Ins.getGoodList = () => RechargeMgr.Ins.getGoodList();
  }

  override onExitGame(): void {
    PriceList.Ins.replace(undefined);
    this.purchaseInfo = undefined;
  }

  getGoodInfo(id: GoodsId): RechargeInfo | undefined {
    return PriceList.Ins.find(id);
  }
}
