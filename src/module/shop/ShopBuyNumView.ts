import { BaseItem } from '#component/item/BaseItem';
import { CarrierPup } from '#component/widget/CarrierPup';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { type EntityRecord, toRecord } from '#config/schema/entities';
import type { ShopLO } from '#config/tables/shop';
import { RefClass } from '#engine/base/ClassUtils';
import { ShopBuyLimitType_Shop_Enum as Period, type ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { nameColor } from '../common/nameColor';
import { CountPanel } from '../common/offer/CountPanel';
import { priceOf, remainingPurchases } from '../common/offer/Offer';
import { createGoodsOffer } from './createGoodsOffer';
import { ShopModule } from './ShopModule';

/** Data with which `ShopBuyNumView` opens. */
export interface PurchaseViewData {
  readonly shopConfig: ShopLO;
  readonly type?: Shop;
  readonly id: number;
  readonly grid?: number;
  readonly costs?: ArrayLike<EntityRecord>;
  /** Number selected at first. */
  readonly buyNum?: number;
  readonly doneCB?: () => void;
  /** Caption of the number of remaining purchases, for example 限购次数. */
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

/** Lets the player choose how many of a shop's goods to buy. */
@RefClass
export class ShopBuyNumView extends CountPanel<PurchaseViewData> {
  override readonly skinName = 'shop/prefabs/view/ShopBuyNumSkin';
  protected override readonly buyButtonName = 'btn_buy';
  private viewData!: PurchaseViewData;

  override updateView(viewData: PurchaseViewData): void {
    this.viewData = viewData;
    const { shopConfig, id, grid, buyNum = 1 } = viewData;
    const offer = createGoodsOffer(shopConfig, grid);
    const [reward] = offer.rewards.map(toRecord);
    const item = this.component('base_item', BaseItem);
    item.data = reward ?? null;
    item.node.active = reward !== undefined;
    this.component('porter', CarrierPup).goods = item.loader;
    this.label('lb_name').string = item.loader?.name ?? '';
    if (item.loader) this.label('lb_name').color = nameColor(item.loader.color);
    this.showOffer(
      offer,
      Math.min(buyNum, offer.maxPerPurchase ?? buyNum),
      ShopModule.Ins.calPriceInfoById(id, grid).num,
    );
  }

  protected override onPaid(): void {
    this.close();
    this.viewData.doneCB?.();
  }

  protected override showPrice(): void {
    const { limit } = this.offer;
    this.component('btn_buy', ColorCostBtnComponent).price = priceOf(this.offer, this.countChooser.num);
    this.node('lb_buyCountTip').active = limit !== undefined;
    if (!limit) return;
    const { limitTip = '限购次数' } = this.viewData;
    this.label('lb_buyCountTip').string =
      `${LIMITTYPE[limit.period]}${limitTip}${Math.max(0, remainingPurchases(this.offer))}`;
  }
}
