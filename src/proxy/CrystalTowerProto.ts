import { extra, int32, record, repeated, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const crystalTower = serverModule('CrystalTower');

/** What the player has done with one kind of crystal. Requests name the numbers that they know: one that comes twice pays once. */
export class CrystalInfo_CrystalTower_S2C extends crystalTower.message({
  /** Of the row in `CrystalTowerLO`. */
  code: uint32(1),
  opened: uint32(2),
  /** How many he has got for those of the colour below. */
  exchanged: uint32(3),
}) {}

export class CrystalTowerInfo_CrystalTower_S2C extends crystalTower.message({
  crystals: repeated(record(1, () => CrystalInfo_CrystalTower_S2C)),
  /** The target of the points (`CrystalTowerTargetLO`) that comes next. */
  grade: uint32(2),
}) {}

/** The record after a request. */
const changed = { info: extra(record(4, () => CrystalTowerInfo_CrystalTower_S2C)) };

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
  ...changed,
}) {}

export class ExchangeCrystal_CrystalTower_C2S extends crystalTower.message({
  /** What he wants. */
  code: uint32(1),
  num: uint32(2),
  exchanged: uint32(3),
}) {}
export class ExchangeCrystalR_CrystalTower_S2C extends crystalTower.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
  ...changed,
}) {}

/** Takes what the points have reached. */
export class GetCrystalTowerReward_CrystalTower_C2S extends crystalTower.message({ grade: uint32(1) }) {}
export class GetCrystalTowerRewardR_CrystalTower_S2C extends crystalTower.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
  ...changed,
}) {}
