import type { ListView } from '#component/list/ListView';
import type { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { toRecord } from '#config/schema/entities';
import { VipUpgradeLO } from '#config/tables/vip';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { type Offer, priceOf, remainingPurchases } from '../../common/offer/Offer';
import { purchase } from '../../common/offer/purchase';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import './VipDescIine';
import { createVipGiftOffer, isGiftClaimable } from '../../recharge/vipGifts';
import { privilegesOf } from './privileges';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    VipPage: VipPage;
  }
}

/** Page of a VIP level, with its benefits and a gift that the player can buy once. */
@RefClass
export class VipPage extends BaseComponent {
  lb_title: Label | null = null;
  list_desc: ListView | null = null;
  gp_reward: ListView | null = null;
  node_price: Node | null = null;
  lb_price_origin: Label | null = null;
  icon_price_origin: GameSprite | null = null;
  /** Node with the original price. Hidden if the gift is free. */
  showNode1: Node | null = null;
  /** Node with the discount. Hidden if the gift is free. */
  showNode2: Node | null = null;
  lb_discount: Label | null = null;
  btn_buy: ColorCostBtnComponent | null = null;
  buy_dot: Node | null = null;
  lb_lock_tip: Label | null = null;

  private shownLevel: { readonly level: number } | undefined;
  private offer: Offer | undefined;
  private _isStart = false;

  get data(): { readonly level: number } | undefined {
    return this.shownLevel;
  }

  set data(value: { readonly level: number } | undefined) {
    this.shownLevel = value;
    this.dataChanged();
  }

  override onEnable(): void {
    this.listen(this.btn_buy!, BtnEventType.OnTouchTap, () => {
      if (this.offer) purchase(this.offer, this.btn_buy!);
    });
  }

  override start(): void {
    this._isStart = true;
    this.dataChanged();
  }

  dataChanged(): void {
    const row = this.shownLevel && VipUpgradeLO.get(this.shownLevel.level);
    if (!row || !this._isStart) return;
    const { level, fullPrice, discount } = row;
    const offer = createVipGiftOffer(row);
    const [[type, code, num] = [0, 0, 0]] = priceOf(offer);
    this.offer = offer;
    this.lb_title!.string = `VIP${level}特权`;
    this.list_desc!.dataProvider = privilegesOf(level);
    this.gp_reward!.dataProvider = offer.rewards.map(toRecord);
    this.lb_price_origin!.string = String(fullPrice);
    this.icon_price_origin?.replace(EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.icon ?? '');
    this.lb_discount!.string = `${discount / 10}折`;
    for (const priceNode of [this.showNode1, this.showNode2]) priceNode!.active = num > 0;
    this.node_price!.active = !offer.lock;
    this.lb_lock_tip!.string = offer.lock?.unlockHint ?? '';
    this.buy_dot!.active = isGiftClaimable(row);
    if (!offer.lock) this.showPrice(offer);
  }

  private showPrice(offer: Offer): void {
    const button = this.btn_buy!;
    const canBuy = remainingPurchases(offer) > 0;
    const price = canBuy ? priceOf(offer).filter(([, , num]) => num > 0) : [];
    button.price = price;
    if (!canBuy) button.setData({ label: '已兑换', color: BTN_COLOR.GRAY });
    else if (price.length > 0) button.setData({ label: '购买', color: BTN_COLOR.YELLOW });
    else button.setData({ label: '免费领取', color: BTN_COLOR.BLUE });
  }
}
