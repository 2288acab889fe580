import { extra, int32, int64, record, repeated, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const shop = serverModule('Shop');

/** Types of shops. */
export enum ShopType_Shop_Enum {
  ShopTypeRefresh = 1,
  ShopTypeGuild = 2,
  ShopTypeArena = 3,
  ShopTypeDecompose = 4,
  ShopTypeRaceGashapon = 5,
  ShopTypeExpedition = 6,
  ShopTypeHeroChallenge = 7,
  ShopTypeHeroSpirit = 8,
  ShopTypeNationalDay = 9,
  ShopTypeShare = 10,
  ShopTypeToyGash = 11,
}

/** How the goods of a shop change. */
export enum ShopWorkType_Shop_Enum {
  /** The goods don't change. */
  Common = 0,
  /** Some refreshes are free, more can be bought. */
  FreeAndBuyRefresh = 1,
  /** All refreshes have to be bought. */
  NoneGridRefresh = 2,
  /** The goods are provided by other features. */
  Drop = 3,
}

/** How long a purchase limit lasts. */
export enum ShopBuyLimitType_Shop_Enum {
  Unlimit = 0,
  Daily = 1,
  Week = 2,
  Month = 3,
  Year = 4,
  Career = 5,
}

/** Goods that a shop offers, with the number that the player has bought. */
export class SBuyRecord_Shop_S2C extends shop.message({
  id: uint32(1),
  /** Slot of the goods. The same goods may be in several slots. */
  grid: uint32(2),
  /** Number of pieces that the player has bought. */
  num: uint32(3),
}) {}
export class SShopInfo_Shop_S2C extends shop.message({
  /** Free refreshes left. */
  count: uint32(1),
  /** Number of refreshes bought. */
  buyCount: uint32(2),
  /** Time at which the recovery of the next free refresh started, in epoch seconds. */
  lRCD: int64(3),
  buyRecords: repeated(record(4, () => SBuyRecord_Shop_S2C)),
  /**
   * Increases with every refresh. A refresh request contains the last known value, so a repeated request is refused.
   */
  round: extra(uint32(5)),
}) {}

export class GetShopInfo_Shop_C2S extends shop.message({ type: uint32<ShopType_Shop_Enum>(1) }) {}
export class GetShopInfoR_Shop_S2C extends shop.message({
  err: int32(1),
  type: uint32<ShopType_Shop_Enum>(2),
  info: record(3, () => SShopInfo_Shop_S2C),
}) {}

export class BuyGoods_Shop_C2S extends shop.message({
  id: uint32(1),
  grid: uint32(2),
  num: uint32(3),
  /**
   * Number of pieces that the player had already bought. The server compares it, so that a repeated request is paid
   * only once.
   */
  done: uint32(4),
}) {}
export class BuyGoodsR_Shop_S2C extends shop.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
  type: extra(uint32<ShopType_Shop_Enum>(4)),
  info: extra(record(5, () => SShopInfo_Shop_S2C)),
}) {}

/** Refreshes the goods. `bought` is the number of refreshes bought today, including this one; 0 for a free refresh. */
export class RefreshGoods_Shop_C2S extends shop.message({
  type: uint32<ShopType_Shop_Enum>(1),
  round: uint32(2),
  bought: uint32(3),
}) {}
export class RefreshGoodsR_Shop_S2C extends shop.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  type: extra(uint32<ShopType_Shop_Enum>(3)),
  info: extra(record(4, () => SShopInfo_Shop_S2C)),
}) {}

/** Push: the goods have changed without a request. */
export class ShopRefreshP_Shop_S2C extends shop.message({
  type: uint32<ShopType_Shop_Enum>(1),
  info: record(2, () => SShopInfo_Shop_S2C),
}) {}
