import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';

/** ID of goods in the price list. Some services send it as text. */
export type GoodsId = number | string;

/** An entry in the payment service's price list for this player. */
export interface RechargeInfo {
  readonly id: GoodsId;
  readonly price: number;
  readonly price_sdk?: number;
  /** The price as text, in the payment service's wording. */
  readonly price_name?: string;
  readonly price_show?: string | number;
  /** Number of purchases that the player has made. */
  readonly buy_num?: number;
  /** Kind of goods: 1010 for goods that give diamonds. */
  readonly module_id?: number;
  readonly diamond?: number;
  readonly give?: number;
  /** Rewards as JSON: a list of `[type, code, amount]`. */
  readonly rewards?: string;
}

export enum PriceListEvent {
  Update,
}

/** Prices in money. `RechargeModule` fills the list. */
@RefClass
export class PriceList extends Listener<Events<PriceListEvent>> {
  static get Ins(): PriceList {
    return singleton(PriceList);
  }

  /** All goods with their prices; undefined until the first price list arrives. */
  goods: readonly RechargeInfo[] | undefined;

  replace(goods: readonly RechargeInfo[] | undefined): void {
    this.goods = goods;
    this.dispatchEvent(PriceListEvent.Update);
  }

  find(id: GoodsId): RechargeInfo | undefined {
    return this.goods?.find((each) => String(each.id) === String(id));
  }
}
