import { int32, int64, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const bag = serverModule('Bag');

/** What an answer tells of a trade: what the player got, and what went for it. */
const trade = {
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
};

/** One stack of items; one without `expiredDt` lasts. */
export class Item_Bag_S2C extends bag.message({ code: uint32(1), num: uint64(2), expiredDt: int64(3) }) {}

export class GetPlayerItem_Bag_C2S extends bag.message({}) {}
export class GetPlayerItemR_Bag_S2C extends bag.message({
  err: int32(1),
  items: repeated(record(2, () => Item_Bag_S2C)),
}) {}

export class GetPlayerEquip_Bag_C2S extends bag.message({}) {}
export class GetPlayerEquipR_Bag_S2C extends bag.message({ err: int32(1) }) {}
export class ExpandEquipBag_Bag_C2S extends bag.message({}) {}
export class ExpandEquipBagR_Bag_S2C extends bag.message({ err: int32(1) }) {}

export class UseProp_Bag_C2S extends bag.message({
  code: uint32(1),
  num: uint64(2),
  /** The item that an exchange item is to become. */
  id: uint32(3),
  /** What the player takes of a choice box: its place among the contents, from 0 on. */
  index: uint32(4),
}) {}
export class UsePropR_Bag_S2C extends bag.message(trade) {}

/** `num` is how often items are combined, not how many go into it. */
export class Compound_Bag_C2S extends bag.message({ code: uint32(1), num: uint64(2) }) {}
export class CompoundR_Bag_S2C extends bag.message(trade) {}

export class SellProp_Bag_C2S extends bag.message({ code: uint32(1), num: uint64(2) }) {}
export class SellPropR_Bag_S2C extends bag.message(trade) {}

export class ItemLevelInfo_Bag_S2C extends bag.message({}) {}
export class GetRechargeBoxInfo_Bag_C2S extends bag.message({}) {}
export class GetRechargeBoxInfoR_Bag_S2C extends bag.message({ err: int32(1) }) {}
export class ModifyBagP_Bag_S2C extends bag.message({}) {}
export class UseRechargeBox_Bag_C2S extends bag.message({ code: uint32(1) }) {}
export class UseRechargeBoxR_Bag_S2C extends bag.message({ err: int32(1) }) {}
export class GetTimeItemList_Bag_C2S extends bag.message({}) {}
export class GetTimeItemListR_Bag_S2C extends bag.message({ err: int32(1) }) {}
export class BagFullInfoP_Bag_S2C extends bag.message({}) {}

/** Uses all that the bag has of one kind (`EPropType_Prop_Enum`). */
export class UsePropBySort_Bag_C2S extends bag.message({ type: uint32(1) }) {}
export class UsePropBySortR_Bag_S2C extends bag.message(trade) {}
