import type { GoodsId, RechargeInfo } from '../common/offer/PriceList';

/** A purchase on its way: the service's answer to its order belongs to it alone. */
export class PurchaseVO {
  readonly itemId: GoodsId;
  readonly itemPrice: number;
  orderID = '';
  orderDt = 0;
  sdkExt: unknown;
  prepare_id: unknown;

  constructor(
    goods: RechargeInfo,
    readonly itemName: string,
    readonly serverId: GoodsId,
    /** What is bought, in the words of whoever sells it. */
    readonly code: string,
  ) {
    this.itemId = goods.id;
    this.itemPrice = goods.price;
  }
}
