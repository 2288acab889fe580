import { extra, int32, record, repeated, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const crystalTower = serverModule('CrystalTower');

/**
 * The player's counters for one type of crystal. Requests contain the last known value of a counter, so a repeated
 * request is paid only once.
 */
export class CrystalInfo_CrystalTower_S2C extends crystalTower.message({
  /** Code of the row in `CrystalTowerLO`. */
  code: uint32(1),
  opened: uint32(2),
  /** Number of these crystals that the player got in exchange for crystals of the next lower colour. */
  exchanged: uint32(3),
}) {}

export class CrystalTowerInfo_CrystalTower_S2C extends crystalTower.message({
  crystals: repeated(record(1, () => CrystalInfo_CrystalTower_S2C)),
  /** Number of the next points target, from 1 (row of `CrystalTowerTargetLO`). */
  grade: uint32(2),
}) {}

/** Field of an answer: the player's state after the request. */
const updatedStateFields = { info: extra(record(4, () => CrystalTowerInfo_CrystalTower_S2C)) };

export class GetCrystalTowerInfo_CrystalTower_C2S extends crystalTower.message({}) {}
export class GetCrystalTowerInfoR_CrystalTower_S2C extends crystalTower.message({
  err: int32(1),
  info: record(2, () => CrystalTowerInfo_CrystalTower_S2C),
}) {}

export class OpenCrystal_CrystalTower_C2S extends crystalTower.message({
  code: uint32(1),
  num: uint32(2),
  opened: uint32(3),
}) {}
export class OpenCrystalR_CrystalTower_S2C extends crystalTower.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
  ...updatedStateFields,
}) {}

export class ExchangeCrystal_CrystalTower_C2S extends crystalTower.message({
  /** Code of the crystal to receive. */
  code: uint32(1),
  num: uint32(2),
  exchanged: uint32(3),
}) {}
export class ExchangeCrystalR_CrystalTower_S2C extends crystalTower.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
  ...updatedStateFields,
}) {}

/** Claims the reward for a points target that the player has reached. */
export class GetCrystalTowerReward_CrystalTower_C2S extends crystalTower.message({ grade: uint32(1) }) {}
export class GetCrystalTowerRewardR_CrystalTower_S2C extends crystalTower.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
  ...updatedStateFields,
}) {}
