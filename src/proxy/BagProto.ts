import { int32, int64, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const bag = serverModule('Bag');

/** Fields of an answer to a purchase or exchange: what the player received and what they paid. */
const tradeResponseFields = {
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
};

/** A stack of items. Without `expiredDt` it never expires. */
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
  /** Code of the item to receive, if `code` is an item that is exchanged for another one. */
  id: uint32(3),
  /** Index of the chosen content of a choice box, from 0. */
  index: uint32(4),
}) {}
export class UsePropR_Bag_S2C extends bag.message(tradeResponseFields) {}

/**
 * Combines several items into another one. `num` is the number of times that this is done, not the number of items used
 * up.
 */
export class Compound_Bag_C2S extends bag.message({ code: uint32(1), num: uint64(2) }) {}
export class CompoundR_Bag_S2C extends bag.message(tradeResponseFields) {}

export class SellProp_Bag_C2S extends bag.message({ code: uint32(1), num: uint64(2) }) {}
export class SellPropR_Bag_S2C extends bag.message(tradeResponseFields) {}

export class ItemLevelInfo_Bag_S2C extends bag.message({}) {}
export class GetRechargeBoxInfo_Bag_C2S extends bag.message({}) {}
export class GetRechargeBoxInfoR_Bag_S2C extends bag.message({ err: int32(1) }) {}
export class ModifyBagP_Bag_S2C extends bag.message({}) {}
export class UseRechargeBox_Bag_C2S extends bag.message({ code: uint32(1) }) {}
export class UseRechargeBoxR_Bag_S2C extends bag.message({ err: int32(1) }) {}
export class GetTimeItemList_Bag_C2S extends bag.message({}) {}
export class GetTimeItemListR_Bag_S2C extends bag.message({ err: int32(1) }) {}
export class BagFullInfoP_Bag_S2C extends bag.message({}) {}

/** Uses all items of one type (`EPropType_Prop_Enum`) in the bag. */
export class UsePropBySort_Bag_C2S extends bag.message({ type: uint32(1) }) {}
export class UsePropBySortR_Bag_S2C extends bag.message(tradeResponseFields) {}
