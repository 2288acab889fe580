import type { GoodsId, RechargeInfo } from '../common/offer/PriceList';

/** Marks goods that bring diamonds. */
export const DIAMONDS = 1010;

/** A purchase on its way: the service's answer to its order belongs to it alone. */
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
    /** What is bought, in the words of whoever sells it. */
    readonly code: string,
  ) {
    this.itemId = id;
    this.itemPrice = price;
    this.itemName = module_id === DIAMONDS ? `${diamond}钻石` : `${price}元礼包`;
  }
}
