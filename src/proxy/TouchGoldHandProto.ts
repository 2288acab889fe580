import { int32, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const touchGoldHand = serverModule('TouchGoldHand');

/** How often the player has exchanged on a day. The next day begins anew. */
export class TouchGoldInfo_TouchGoldHand_S2C extends touchGoldHand.message({
  day: uint32(1),
  freeTimes: uint32(2),
  buyTimes: uint32(3),
}) {}

/** What one exchange gave. */
export class TouchGoldYield_TouchGoldHand_S2C extends touchGoldHand.message({
  /** In percent of the usual amount. */
  rate: uint32(1),
  num: uint64(2),
}) {}

export class GetTouchGoldInfo_TouchGoldHand_C2S extends touchGoldHand.message({}) {}
export class GetTouchGoldInfoR_TouchGoldHand_S2C extends touchGoldHand.message({
  err: int32(1),
  info: record(2, () => TouchGoldInfo_TouchGoldHand_S2C),
}) {}

/** Names what the day's info is to be afterwards: whatever comes twice pays once, and what comes after midnight not at all. */
export class TouchGold_TouchGoldHand_C2S extends touchGoldHand.message({
  goal: record(1, () => TouchGoldInfo_TouchGoldHand_S2C),
}) {}
export class TouchGoldR_TouchGoldHand_S2C extends touchGoldHand.message({
  err: int32(1),
  info: record(2, () => TouchGoldInfo_TouchGoldHand_S2C),
  /** None where the goal was reached before, or the day is over. */
  yields: repeated(record(3, () => TouchGoldYield_TouchGoldHand_S2C)),
  clientReward: record(4, () => SClientReward_GameDef_S2C),
  clientCost: record(5, () => SClientCost_GameDef_S2C),
}) {}
