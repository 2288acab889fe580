import { extra, int32, record, repeated, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const fortress = serverModule('DailyFortress');

export class DailyFortressInfo_DailyFortress_S2C extends fortress.message({
  /** Tries left today. */
  cTimes: uint32(1),
  /** Number of tries bought today. */
  buyTimes: uint32(2),
  /** Stages that the player has won at least once. */
  passed: repeated(uint32(3)),
}) {}

/** Field of an answer: the player's state after the request. */
const updatedStateFields = { info: extra(record(2, () => DailyFortressInfo_DailyFortress_S2C)) };

export class GetDailyFortressInfo_DailyFortress_C2S extends fortress.message({}) {}
export class GetDailyFortressInfoR_DailyFortress_S2C extends fortress.message({
  err: int32(1),
  info: record(2, () => DailyFortressInfo_DailyFortress_S2C),
}) {}

/** Starts the fight of a stage. The fight arrives as a push. */
export class Challenge_DailyFortress_C2S extends fortress.message({ chapterCode: uint32(1), stageCode: uint32(2) }) {}
export class ChallengeR_DailyFortress_S2C extends fortress.message({
  err: int32(1),
  ...updatedStateFields,
}) {}

export class Sweep_DailyFortress_C2S extends fortress.message({
  chapterCode: uint32(1),
  stageCode: uint32(2),
  times: uint32(3),
}) {}
export class SweepR_DailyFortress_S2C extends fortress.message({
  err: int32(1),
  ...updatedStateFields,
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/** Buys tries. `done` is the number bought today before this request, so a repeated request is paid only once. */
export class BuyTimes_DailyFortress_C2S extends fortress.message({ num: uint32(1), done: uint32(2) }) {}
export class BuyTimesR_DailyFortress_S2C extends fortress.message({
  err: int32(1),
  ...updatedStateFields,
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}
