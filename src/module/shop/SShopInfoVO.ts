import type { SBuyRecord_Shop_S2C, ShopType_Shop_Enum as Shop, SShopInfo_Shop_S2C } from '#proxy/ShopProto';

/** Goods in a slot of a shop, and how many the player has bought. */
export class SBuyRecordVO {
  readonly id: number;
  /** Number of the slot. Several slots may contain the same goods. */
  readonly grid: number;
  /** Number of pieces that the player has bought from this slot. */
  readonly num: number;

  constructor({ id = 0, grid = 0, num = 0 }: SBuyRecord_Shop_S2C) {
    this.id = id;
    this.grid = grid;
    this.num = num;
  }
}

/** Latest state of a shop from the server. */
export class SShopInfoVO {
  type = 0 as Shop;
  /** Number of free refreshes left. */
  count = 0;
  /** Number of refreshes bought today. */
  buyCount = 0;
  /** Time at which the wait for the next free refresh began, in epoch seconds. */
  lRCD = 0;
  /** Number that increases whenever the goods are refreshed. */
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
