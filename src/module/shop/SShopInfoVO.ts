import type { SBuyRecord_Shop_S2C, ShopType_Shop_Enum as Shop, SShopInfo_Shop_S2C } from '#proxy/ShopProto';

/** Goods in a slot of a shop. */
export class SBuyRecordVO {
  readonly id: number;
  /** Goods may lie in several slots. */
  readonly grid: number;
  /** How many the player has bought. */
  readonly num: number;

  constructor({ id = 0, grid = 0, num = 0 }: SBuyRecord_Shop_S2C) {
    this.id = id;
    this.grid = grid;
    this.num = num;
  }
}

/** A shop as the server told of it last. */
export class SShopInfoVO {
  type = 0 as Shop;
  /** Free refreshes that are left. */
  count = 0;
  /** Refreshes that were bought today. */
  buyCount = 0;
  /** When the next free refresh began to come back. */
  lRCD = 0;
  /** Counts the refreshes. */
  round = 0;
  readonly buyRecords: SBuyRecordVO[] = [];

  constructor(info?: SShopInfo_Shop_S2C) {
    if (info) this.update(info);
  }

  update({ count = 0, buyCount = 0, lRCD = 0, round = 0, buyRecords }: SShopInfo_Shop_S2C): void {
    Object.assign(this, { count, buyCount, lRCD, round });
    this.buyRecords.length = 0;
    for (const record of buyRecords ?? []) this.buyRecords.push(new SBuyRecordVO(record));
  }
}
