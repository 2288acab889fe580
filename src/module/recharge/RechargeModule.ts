import { AgentConfig } from '#core/agent/AgentConfig';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import type { CLIENT_TYPE } from '#define/Client';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { VOUCHER_CODE } from '#rules/payment/goods';
import { ActivityModule } from '../activity/common/ActivityModule';
import { ActivityModuleEventType } from '../activity/common/ActivityModuleEventType';
import { BagModule } from '../bag/BagModule';
import { isPaymentAllowed } from '../common/offer/isPaymentAllowed';
import { type GoodsId, PriceList, type RechargeInfo } from '../common/offer/PriceList';
import { watchCurrencies } from '../growth/watchCurrencies';
import { PlayerHooks } from '../player/PlayerHooks';
import { PlayerModule } from '../player/PlayerModule';
import { PlayerModuleEventType } from '../player/PlayerModuleEventType';
import type { PurchaseVO } from './PurchaseVO';
import { RechargeMgr } from './RechargeMgr';
import { getVipLevels, isGiftClaimable } from './vipGifts';

export enum RechargeModuleEventType {
  GoodListUpdated,
  RechargeMainViewClose,
  RechargeActivityChanged,
}

const VIP_DOT = NoticeType.makeActivityType(Activity.VipPrivilege);

/** Start and end of the sale of vouchers in epoch seconds, and the type of client that can buy them. */
export type VouchersInfo = readonly [start: number, end: number, client: CLIENT_TYPE];

/** Goods that the player can buy for money, and the purchase in progress. */
@MVCRegister
@RefClass
export class RechargeModule extends BaseModule<Events<RechargeModuleEventType>> {
  static get Ins(): RechargeModule {
    return singleton(RechargeModule);
  }

  readonly vouchersCode = VOUCHER_CODE;
  purchaseInfo: PurchaseVO | undefined;
  private _vouchersInfo: VouchersInfo | undefined;

  get goodList(): readonly RechargeInfo[] {
    return PriceList.Ins.goods ?? [];
  }

  set goodList(goods: readonly RechargeInfo[]) {
    PriceList.Ins.replace(goods);
    this.dispatchEvent(RechargeModuleEventType.GoodListUpdated);
  }

  /** Ids of the goods that the player has bought before. */
  get rechar_list(): GoodsId[] {
    return this.goodList.filter(({ buy_num = 0 }) => buy_num > 0).map(({ id }) => id);
  }

  /** Current or next sale of vouchers; undefined if none is known. */
  get vouchersInfo(): VouchersInfo | undefined {
    return this._vouchersInfo;
  }

  override onEnterGame(): void {
    PlayerHooks.Ins.getGoodList = () => RechargeMgr.Ins.getGoodList();
    PlayerHooks.Ins.openVipView = () => RechargeMgr.Ins.openVipView();
    if (isPaymentAllowed())
      this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(Module.Recharge, () => RechargeMgr.Ins.openRechargeView()));
    this.listen(PlayerModule.Ins, PlayerModuleEventType.VipExpUpdate, this._updateVip);
    this.listen(ActivityModule.Ins, ActivityModuleEventType.INFOS_UPDATE, this.onDataUpdate);
    this.addCleanup(NoticeMgr.Ins.registerCB(VIP_DOT, () => getVipLevels().some(isGiftClaimable), this));
    watchCurrencies(this, this._updateVip);
  }

  override onExitGame(): void {
    PriceList.Ins.replace(undefined);
    // Discards the purchase in progress, so that it isn't continued for the next player.
    this.purchaseInfo = undefined;
  }

  getGoodInfo(id: GoodsId): RechargeInfo | undefined {
    return PriceList.Ins.find(id);
  }

  hasBuyByCodeID(code: GoodsId): boolean {
    return this.rechar_list.some((id) => String(id) === String(code));
  }

  /** Whether this type of client can buy vouchers. With `isNow`, the sale must also be running at the moment. */
  isRechargeVouchersOpen(isNow = false): boolean {
    if (!this._vouchersInfo) return false;
    const [start, end, client] = this._vouchersInfo;
    const now = TimerManager.Ins.getServerTime();
    return client === AgentConfig.Ins.clientType && (!isNow || (start <= now && now <= end));
  }

  /** Whether the number of vouchers is shown beside the player's money. */
  showRechargeVouchersBarUI(): boolean {
    return this._vouchersInfo ? this.isRechargeVouchersOpen() : BagModule.Ins.getItemNumByID(VOUCHER_CODE) > 0;
  }

  private onDataUpdate(): void {
    const { startDt = 0, endDt = 0, config } = ActivityModule.Ins.getInfo(Activity.Vouchers) ?? {};
    this._vouchersInfo = config ? [startDt, endDt, config[0]] : undefined;
    this.dispatchEvent(RechargeModuleEventType.RechargeActivityChanged);
  }

  private _updateVip(): void {
    NoticeMgr.Ins.updateNotice(VIP_DOT, Activity.VipPrivilege);
  }
}
