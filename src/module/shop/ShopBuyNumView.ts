import { BaseItem } from '#component/item/BaseItem';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { Porter } from '#component/widget/Porter';
import { type EntityRecord, toRecord } from '#config/schema/entities';
import type { ShopLO } from '#config/tables/shop';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { ShopBuyLimitType_Shop_Enum as Period, type ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { nameColor } from '../common/nameColor';
import { CountPanel } from '../common/offer/CountPanel';
import { leftOf } from '../common/offer/Offer';
import { timesCosts } from '../common/timesCosts';
import { PlayerModule } from '../player/PlayerModule';
import { PlayerModuleEventType } from '../player/PlayerModuleEventType';
import { goodsOffer } from './goodsOffer';
import { ShopModule, ShopModuleEventType } from './ShopModule';

/** What somebody wants to buy. */
export interface GoodsWish {
  readonly shopConfig: ShopLO;
  readonly type?: Shop;
  readonly id: number;
  readonly grid?: number;
  readonly costs?: ArrayLike<EntityRecord>;
  /** How many to begin with. */
  readonly buyNum?: number;
  readonly doneCB?: () => void;
  /** Stands between the period and the number in the line about the limit. */
  readonly limitTip?: string;
}

const LIMITTYPE: Record<Period, string> = {
  [Period.Unlimit]: '',
  [Period.Daily]: '每日',
  [Period.Week]: '每周',
  [Period.Month]: '每月',
  [Period.Year]: '每年',
  [Period.Career]: '永久',
};

/** Asks how many of a shop's goods the player wants. */
@RefClass
export class ShopBuyNumView extends CountPanel<GoodsWish> {
  override skinName = 'shop/prefabs/view/ShopBuyNumSkin';
  protected override readonly buyButton = 'btn_buy';
  private wish!: GoodsWish;

  override addEvents(): void {
    super.addEvents();
    this.listen(ShopModule.Ins, ShopModuleEventType.SHOP_INFO_UPDATE, this.follow);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.OnNewDayPush, this.expire);
  }

  override updateView(wish: GoodsWish): void {
    this.wish = wish;
    const { shopConfig, id, grid, buyNum = 1 } = wish;
    const offer = goodsOffer(shopConfig, grid);
    const [reward] = offer.rewards.map(toRecord);
    const item = this.part('base_item', BaseItem);
    item.data = reward ?? null;
    item.node.active = reward !== undefined;
    this.part('porter', Porter).goods = item.loader;
    this.label('lb_name').string = item.loader?.name ?? '';
    if (item.loader) this.label('lb_name').color = nameColor(item.loader.color);
    const buy: typeof offer.buy = (num, onEnd) =>
      offer.buy(num, (failure) => {
        onEnd(failure);
        if (failure !== undefined) return;
        this.close();
        wish.doneCB?.();
      });
    // Whoever can't pay any sees what he would need.
    this.present({ ...offer, buy }, ShopModule.Ins.calPriceInfoById(id).num || buyNum, buyNum);
  }

  protected override showPrice(): void {
    const { costs, limit } = this.offer;
    const { num } = this.chooser;
    [this.part('btn_buy', ColorCostBtnComponent).cost] = timesCosts(costs, num);
    this.getElm('lb_buyCountTip')!.active = limit !== undefined;
    if (!limit) return;
    const { limitTip = '限购次数' } = this.wish;
    this.label('lb_buyCountTip').string = `${LIMITTYPE[limit.period]}${limitTip}${Math.max(0, leftOf(this.offer))}`;
  }

  /** Another purchase may have changed how many are left, and the slot may hold something else. */
  private follow(_type: ShopModuleEventType, [{ shopType }]: [{ shopType: Shop }]): void {
    const { shopConfig, id, grid = 0 } = this.wish;
    if (shopType !== shopConfig.type || this.button(this.buyButton).isBusy) return;
    const records = ShopModule.Ins.infoOf(shopType)?.buyRecords ?? [];
    if (records.some((record) => record.id === id && (grid === 0 || record.grid === grid))) {
      this.updateView({ ...this.wish, buyNum: this.chooser.num });
    } else this.expire();
  }

  private expire(): void {
    PopMgr.Ins.show('商店已更新，请重新选择');
    this.close();
  }
}
