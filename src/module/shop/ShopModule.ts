import { ShopLO, ShopWorkLO } from '#config/tables/shop';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { fetchAfterRefusal } from '#core/game/fetchAfterRefusal';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { formatDate } from '#core/time/timeTexts';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ShopType_Shop_Enum as Shop, type SShopInfo_Shop_S2C, ShopWorkType_Shop_Enum as Work } from '#proxy/ShopProto';
import { maxAffordable, remainingPurchases } from '../common/offer/Offer';
import { EntityHooks } from '../entity/EntityHooks';
import { createGoodsOffer } from './createGoodsOffer';
import { ShopMgr } from './ShopMgr';
import { ShopProxy } from './ShopProxy';
import { type SBuyRecordVO, SShopInfoVO } from './SShopInfoVO';
import { allTabs, isActivityShop } from './shopTabs';

export enum ShopModuleEventType {
  SHOP_INFO_UPDATE,
}

interface ShopEvents {
  [ShopModuleEventType.SHOP_INFO_UPDATE]: [{ shopType: Shop }];
}

type PurchaseOrder = Parameters<ShopProxy['BuyGoodsRequest']>[0];

const cacheKeyOf = (shop: Shop): string => `ShopCacheVo_${shop}`;
const formatToday = (): string => formatDate(TimerManager.Ins.getServerTime());

/** State of all shops, as last received from the server. */
@MVCRegister
@RefClass
export class ShopModule extends BaseModule<Events<ShopModuleEventType, ShopEvents>> {
  static get Ins(): ShopModule {
    return singleton(ShopModule);
  }

  /** Shop that a window shows when it opens without a shop type. */
  curShopType: Shop | undefined;
  /** State of the shop that the server has updated last. Windows use `infoOf` to get their own shop. */
  curShopInfo: SShopInfoVO | null = null;
  private readonly infos = new Map<Shop, SShopInfoVO>();

  infoOf(shop: Shop): SShopInfoVO | undefined {
    return this.infos.get(shop);
  }

  override onLoad(): void {
    EntityHooks.Ins.getBuyRecords = (shop, onRecords) =>
      this.getShopInfo(shop, () => onRecords(this.infoOf(shop)?.buyRecords ?? []));
    EntityHooks.Ins.isOnSale = (goodsId) => this.isOnSale(goodsId);
  }

  override onEnterGame(): void {
    this.registerJump(Module.ShopMystical, () => ShopMgr.Ins.openByType({ shopType: Shop.ShopTypeRefresh }));
    for (const { moduleId, shopType } of allTabs()) this.registerJump(moduleId, () => ShopMgr.Ins.openShop(shopType));
    this.addCleanup(
      NoticeMgr.Ins.registerCB(NoticeType.SHOP_ShopTypeRefresh, this.hasNewGoods, this, Module.ShopMystical),
    );
    for (const { shopType, moduleType } of ShopWorkLO.store.getValues()) {
      if (!isActivityShop(shopType)) fetchWhenUnlocked(this, moduleType, () => this.getShopInfo(shopType));
    }
    ShopMgr.Ins.loginFinalDone();
  }

  override onUpdateData(): void {
    NoticeMgr.Ins.updateNotice(NoticeType.SHOP_ShopTypeRefresh);
  }

  override onExitGame(): void {
    this.curShopInfo = null;
    this.infos.clear();
  }

  /** Requests the state of a shop. `onResponse` is called after the answer. */
  getShopInfo(type: Shop, onResponse?: () => void): void {
    ShopProxy.Ins.GetShopInfoRequest({ type }, [onResponse]);
  }

  updateShopInfo({ type, info = {} }: { type?: Shop; info?: SShopInfo_Shop_S2C }): void {
    if (!type) return;
    const shopInfo = this.infos.get(type) ?? new SShopInfoVO();
    shopInfo.type = type;
    shopInfo.update(info);
    this.infos.set(type, shopInfo);
    this.curShopInfo = shopInfo;
    this.dispatchEvent(ShopModuleEventType.SHOP_INFO_UPDATE, { shopType: type });
  }

  getShopList(shop: Shop): ShopLO[] {
    return ShopLO.store.getValues().filter(({ type }) => type === shop);
  }

  getPurchasedNum(goodsId: number, grid?: number): number {
    return this.findRecord(goodsId, grid)?.num ?? 0;
  }

  /** Whether the shop still offers the goods in slot `grid`. Always true for shops without slots. */
  isInStock({ id, type }: ShopLO, grid?: number): boolean {
    return ShopWorkLO.get(type)?.workType === Work.Common || this.findRecord(id, grid) !== undefined;
  }

  getMaxNum(goodsId: number): number {
    const [period, maxCount] = ShopLO.get(goodsId)?.limit ?? [];
    return period ? maxCount : Number.POSITIVE_INFINITY;
  }

  /**
   * Returns the number of pieces that the player can buy now. It depends on the purchase limit and on the player's
   * money.
   */
  calPriceInfoById(goodsId: number, grid?: number): { readonly num: number } {
    const goods = ShopLO.get(goodsId);
    return { num: goods ? maxAffordable(createGoodsOffer(goods, grid)) : 0 };
  }

  buyGoods(shop: Shop, order: PurchaseOrder, onEnd: OnEnd): void {
    const playPurchaseSound = () => AudioMgr.Ins.playSound(AudioConfig.Purchase);
    ShopProxy.Ins.BuyGoodsRequest(order, [playPurchaseSound], this.reloadShopAfterRefusal(shop, onEnd));
  }

  /** Replaces the goods with a free refresh. */
  refeshShop(type: Shop, onResponse: () => void, onEnd: OnEnd): void {
    this.refresh({ type }, onResponse, onEnd);
  }

  /** Buys a refresh. The price depends on the number of refreshes bought today, so the request contains that number. */
  buyRefreshCount(type: Shop, onResponse: () => void, onEnd: OnEnd): void {
    this.refresh({ type, bought: (this.infoOf(type)?.buyCount ?? 0) + 1 }, onResponse, onEnd);
  }

  private refresh(order: { type: Shop; bought?: number }, onResponse: () => void, onEnd: OnEnd): void {
    const { type } = order;
    const { round } = this.infoOf(type) ?? {};
    ShopProxy.Ins.RefreshGoodsRequest({ ...order, round }, [onResponse], this.reloadShopAfterRefusal(type, onEnd));
  }

  getShopCache(shop: Shop): string | null {
    return UserCacheMgr.Ins.getData<string>(cacheKeyOf(shop)) ?? null;
  }

  setShopCache(shop: Shop, text: string): void {
    UserCacheMgr.Ins.saveBaseTypeData(cacheKeyOf(shop), text);
  }

  /** Remembers that the player has seen today's goods, and removes the red dot. */
  markGoodsSeen(shop: Shop): void {
    if (this.getShopCache(shop) === formatToday()) return;
    this.setShopCache(shop, formatToday());
    NoticeMgr.Ins.updateNotice(NoticeType.SHOP_ShopTypeRefresh);
  }

  /** Finds the goods in slot `grid`, or in any slot if `grid` is omitted. */
  private findRecord(goodsId: number, grid?: number): SBuyRecordVO | undefined {
    const records = this.infos.get(ShopLO.get(goodsId)?.type ?? 0)?.buyRecords;
    return records?.find((record) => record.id === goodsId && (grid === undefined || record.grid === grid));
  }

  private isOnSale(goodsId: number): boolean {
    const goods = ShopLO.get(goodsId);
    const record = this.findRecord(goodsId);
    if (!goods || !record) return false;
    const offer = createGoodsOffer(goods, record.grid);
    return !offer.lock && remainingPurchases(offer) > 0;
  }

  private hasNewGoods(): boolean {
    return this.getShopCache(Shop.ShopTypeRefresh) !== formatToday();
  }

  private reloadShopAfterRefusal(shop: Shop, onEnd: OnEnd): OnEnd {
    return fetchAfterRefusal(onEnd, () => this.getShopInfo(shop));
  }

  private registerJump(moduleId: Module, jump: () => void): void {
    this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(moduleId, jump));
  }
}
