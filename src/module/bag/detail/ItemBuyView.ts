import { BaseItem } from '#component/item/BaseItem';
import { ListView } from '#component/list/ListView';
import { CarrierPup } from '#component/widget/CarrierPup';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { multiplyAmounts } from '../../common/multiplyAmounts';
import { CountPanel } from '../../common/offer/CountPanel';
import { type Offer, priceOf } from '../../common/offer/Offer';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { EntityBrief } from './EntityBrief';

interface ExchangeIds {
  readonly id: number;
  readonly activityCode: number;
}

export interface ItemPurchase {
  /** Rewards of a single exchange. */
  readonly rewards: readonly EntityTriple[];
  /** Price of a single exchange. */
  readonly costs: readonly EntityTriple[];
  readonly canMaxBuyCount: number;
  readonly hasBuyCount: number;
  readonly btnLabel: string;
  readonly costTip: string;
  readonly limitTip: string;
  readonly ext: ExchangeIds;
  readonly buyFunc: (count: number, ext: ExchangeIds) => void;
  /** Returns the current state of the offer while the panel is open. Not needed if the offer can't change. */
  readonly getCurrent?: Offer['getCurrent'];
}

/** Lets the player exchange something a limited number of times. */
@RefClass
export class ItemBuyView extends CountPanel<ItemPurchase> {
  override readonly skinName = 'resources/prefabs/view/entites/detai/itemBuyPanel';
  protected override readonly buyButtonName = 'btn_ope';

  override updateView({ rewards, costs, canMaxBuyCount, ext, buyFunc, getCurrent, ...texts }: ItemPurchase): void {
    const [firstReward] = rewards.map(toRecord);
    const loader = firstReward && EntityDataLoader.Ins.getDataLoader(firstReward);
    this.node('brief').active = loader !== undefined;
    if (loader) this.component('brief', EntityBrief).data = loader;
    this.component('porter', CarrierPup).goods = loader;
    this.label('lb_limit').string = texts.limitTip;
    this.label('lb_cost_tip').string = texts.costTip;
    this.component('btn_ope', CommonButtonComponent).string = texts.btnLabel;
    const buy: Offer['buy'] = (count, onEnd) => {
      onEnd();
      buyFunc(count, ext);
    };
    this.showOffer({ rewards, costs, getCurrent, buy }, 1, canMaxBuyCount);
  }

  protected override showPrice(): void {
    const { num } = this.countChooser;
    const totalRewards = multiplyAmounts(this.offer.rewards, num);
    // A single reward is shown in the upper cell, together with its amount. Several rewards are shown in a list.
    const hasSingleReward = totalRewards.length === 1;
    this.node('sheet').active = !hasSingleReward;
    this.component('base_item', BaseItem).isShowNumLabel = hasSingleReward;
    if (hasSingleReward)
      this.component('base_item', BaseItem).loader = EntityDataLoader.Ins.getDataLoader(totalRewards[0]) ?? null;
    this.component('gp_reward', ListView).dataProvider = totalRewards;
    this.component('list_cost', ListView).dataProvider = priceOf(this.offer, num).map(toRecord);
  }
}
