import type { GoodsId, RechargeInfo } from '../common/offer/PriceList';

/** `module_id` of goods that give diamonds. */
export const DIAMOND_GOODS = 1010;

/** A purchase in progress. If the player starts another purchase, answers to the older order are ignored. */
export class PurchaseVO {
  readonly itemId: GoodsId;
  readonly itemName: string;
  readonly itemPrice: number;
  orderID = '';
  orderDt = 0;
  sdkExt: unknown;
  prepare_id: unknown;

  constructor(
    { id, price, module_id, diamond }: RechargeInfo,
    readonly serverId: GoodsId,
    /** Key by which the selling feature identifies the bought offer. */
    readonly code: string,
  ) {
    this.itemId = id;
    this.itemPrice = price;
    this.itemName = module_id === DIAMOND_GOODS ? `${diamond}钻石` : `${price}元礼包`;
  }
}
