import { extra, int32, record, repeated, uint32 } from '#extension/socket/Field';
import type { GashaponType_Common_Enum } from './CommonProto';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C, SReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const gashapon = serverModule('Gashapon');

/** The player's state in one of the pools from which heroes are drawn. */
export class UserGashaponInfo_Gashapon_S2C extends gashapon.message({
  type: uint32<GashaponType_Common_Enum>(1),
  /** Free draws available now. */
  freeTimes: uint32(2),
  /** Total number of draws. */
  draws: uint32(4),
}) {}

export class UserGashaponInfos_Gashapon_S2C extends gashapon.message({
  infos: repeated(record(1, () => UserGashaponInfo_Gashapon_S2C)),
}) {}

/** Result of one draw. */
export class Catch_Gashapon_S2C extends gashapon.message({
  prize: record(1, () => SReward_GameDef_S2C),
  /** Shards given instead of a hero that the player already has; not set for other prizes. */
  shards: record(2, () => SReward_GameDef_S2C),
}) {}

export class GetGashaponInfo_Gashapon_C2S extends gashapon.message({}) {}
export class GetGashaponInfoR_Gashapon_S2C extends gashapon.message({
  err: int32(1),
  infos: repeated(record(2, () => UserGashaponInfo_Gashapon_S2C)),
}) {}

export class Draw_Gashapon_C2S extends gashapon.message({
  /** Code of the row in `GashaponEntryLO`. */
  code: uint32(1),
  /** Total number of draws before this one, so a repeated request draws only once. */
  draws: uint32(2),
}) {}
export class DrawR_Gashapon_S2C extends gashapon.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
  infos: repeated(record(4, () => UserGashaponInfo_Gashapon_S2C)),
  /** Results in the order of the draws. In `clientReward`, equal prizes are added up. */
  catches: extra(repeated(record(5, () => Catch_Gashapon_S2C))),
}) {}
