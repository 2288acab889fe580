import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';

/** Services write numbers as text now and then. */
export type GoodsId = number | string;

/** What is sold for money, as the payment service lists it for this player. */
export interface RechargeInfo {
  readonly id: GoodsId;
  readonly price: number;
  readonly price_sdk?: number;
  /** The price in words of the service's own. */
  readonly price_name?: string;
  readonly price_show?: string | number;
  /** How often the player has bought it. */
  readonly buy_num?: number;
  /** 1010 marks diamonds. */
  readonly module_id?: number;
  readonly diamond?: number;
  readonly give?: number;
  /** JSON: triples. */
  readonly rewards?: string;
}

export enum PriceListEvent {
  Update,
}

/** What things cost in money. `RechargeModule` fills it. */
@RefClass
export class PriceList extends Listener<Events<PriceListEvent>> {
  static get Ins(): PriceList {
    return singleton(PriceList);
  }

  /** Nothing until the list has come for the first time. */
  goods: readonly RechargeInfo[] | undefined;

  replace(goods: readonly RechargeInfo[] | undefined): void {
    this.goods = goods;
    this.dispatchEvent(PriceListEvent.Update);
  }

  find(id: GoodsId): RechargeInfo | undefined {
    return this.goods?.find((each) => String(each.id) === String(id));
  }
}
