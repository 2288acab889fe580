import { int32, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const touchGoldHand = serverModule('TouchGoldHand');

/** How many free and how many bought food exchanges the player has made on the day `day`. */
export class TouchGoldInfo_TouchGoldHand_S2C extends touchGoldHand.message({
  day: uint32(1),
  freeTimes: uint32(2),
  buyTimes: uint32(3),
}) {}

/** Result of one food exchange. */
export class TouchGoldYield_TouchGoldHand_S2C extends touchGoldHand.message({
  /** Percentage of the base amount. */
  rate: uint32(1),
  num: uint64(2),
}) {}

export class GetTouchGoldInfo_TouchGoldHand_C2S extends touchGoldHand.message({}) {}
export class GetTouchGoldInfoR_TouchGoldHand_S2C extends touchGoldHand.message({
  err: int32(1),
  info: record(2, () => TouchGoldInfo_TouchGoldHand_S2C),
}) {}

/**
 * Makes food exchanges. `goal` contains a day, and the total numbers of exchanges that the player should have made on
 * this day. Therefore, a repeated request has no effect, and neither has a request that arrives after midnight.
 */
export class TouchGold_TouchGoldHand_C2S extends touchGoldHand.message({
  goal: record(1, () => TouchGoldInfo_TouchGoldHand_S2C),
}) {}
export class TouchGoldR_TouchGoldHand_S2C extends touchGoldHand.message({
  err: int32(1),
  info: record(2, () => TouchGoldInfo_TouchGoldHand_S2C),
  /** Results of the exchanges. Empty if the request was a repetition or arrived after midnight. */
  yields: repeated(record(3, () => TouchGoldYield_TouchGoldHand_S2C)),
  clientReward: record(4, () => SClientReward_GameDef_S2C),
  clientCost: record(5, () => SClientCost_GameDef_S2C),
}) {}
