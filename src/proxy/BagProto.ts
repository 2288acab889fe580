import { int32, int64, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { protoModule } from '#extension/socket/ProtoModule';

const bag = protoModule('Bag', 139);

/** One stack of items; one without `expiredDt` lasts. */
export class Item_Bag_S2C extends bag.message({ code: uint32(1), num: uint64(2), expiredDt: int64(3) }) {}

export class GetPlayerItem_Bag_C2S extends bag.message({}) {}
export class GetPlayerItemR_Bag_S2C extends bag.message({
  err: int32(1),
  items: repeated(record(2, () => Item_Bag_S2C)),
}) {}
