import { int32, int64, record, repeated, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const toyMaker = serverModule('ToyMaker');

/** The player's state at one of the two toy machines. */
export class ToyMakerInfo_ToyMaker_S2C extends toyMaker.message({
  /** 1 for the common machine, 2 for the senior one. */
  code: uint32(1),
  /** Free grabs available now. */
  cTimes: uint32(2),
  /** Total number of grabs. */
  hTimes: uint32(3),
  /** Time of the next free grab, in epoch seconds; 0 if there is none. */
  freeDt: int64(4),
  /** Points on the reward track, which both toy machines share. Only set for the common machine. */
  point: uint32(5),
  /** Next level of the reward track to claim (`ToyMakerGradeLO`). Only set for the common machine. */
  grade: uint32(6),
}) {}

export class GetToyMakerInfo_ToyMaker_C2S extends toyMaker.message({}) {}
export class GetToyMakerInfoR_ToyMaker_S2C extends toyMaker.message({
  err: int32(1),
  infos: repeated(record(2, () => ToyMakerInfo_ToyMaker_S2C)),
}) {}

export class GrabToy_ToyMaker_C2S extends toyMaker.message({ code: uint32(1), num: uint32(2) }) {}
export class GrabToyR_ToyMaker_S2C extends toyMaker.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
  infos: repeated(record(4, () => ToyMakerInfo_ToyMaker_S2C)),
}) {}

/** Claims the next reward of the reward track. */
export class GetToyMakerGradeReward_ToyMaker_C2S extends toyMaker.message({ grade: uint32(1) }) {}
export class GetToyMakerGradeRewardR_ToyMaker_S2C extends toyMaker.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  infos: repeated(record(3, () => ToyMakerInfo_ToyMaker_S2C)),
}) {}
