import { extra, int32, int64, record, repeated, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const shop = serverModule('Shop');

/** Which shop. */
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

/** How a shop's goods change. */
export enum ShopWorkType_Shop_Enum {
  /** They stay. */
  Common = 0,
  /** Some refreshes are free, further ones are bought. */
  FreeAndBuyRefresh = 1,
  /** Refreshes are bought. */
  NoneGridRefresh = 2,
  /** What other features leave behind. */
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

/** Goods that a shop offers. */
export class SBuyRecord_Shop_S2C extends shop.message({
  id: uint32(1),
  /** The slot that they lie in: goods may lie in several. */
  grid: uint32(2),
  /** Bought so far. */
  num: uint32(3),
}) {}
export class SShopInfo_Shop_S2C extends shop.message({
  /** Free refreshes that are left. */
  count: uint32(1),
  /** Refreshes that were bought. */
  buyCount: uint32(2),
  /** When the next free refresh began to come back, in epoch seconds. */
  lRCD: int64(3),
  buyRecords: repeated(record(4, () => SBuyRecord_Shop_S2C)),
  /** Counts the refreshes; a request names the one after which it means to come. */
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
  /** What the player had bought of it before. */
  done: uint32(4),
}) {}
export class BuyGoodsR_Shop_S2C extends shop.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
  type: extra(uint32<ShopType_Shop_Enum>(4)),
  info: extra(record(5, () => SShopInfo_Shop_S2C)),
}) {}

/** `bought` says which bought refresh of the day it is, 0 for a free one. */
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

/** The shop has changed by itself. */
export class ShopRefreshP_Shop_S2C extends shop.message({
  type: uint32<ShopType_Shop_Enum>(1),
  info: record(2, () => SShopInfo_Shop_S2C),
}) {}
