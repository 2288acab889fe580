import { extra, int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import {
  Magical_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
  SClientRewardPreview_GameDef_S2C,
  UuidCostInfo_GameDef_S2C,
} from './GameDefProto';
import { serverModule } from './serverModules';

const magical = serverModule('Magical');

/** Field of an answer: stacks of relics that the request has changed. A stack with `num` 0 no longer exists. */
const updatedMagicalFields = { magicalList: extra(repeated(record(15, () => Magical_GameDef_S2C))) };

/** Highest number of stars that the player has ever reached with a relic of this code. */
export class MagicalHistoryInfo_Magical_S2C extends magical.message({ code: uint32(1), starLevel: uint32(2) }) {}
/**
 * Number of handbook points that the player has claimed for a relic. There is one point for owning the relic, and one
 * for each of its stars.
 */
export class MagicalPointList_Magical_S2C extends magical.message({ code: uint32(1), num: uint32(2) }) {}

export class GetMagicalInfo_Magical_C2S extends magical.message({}) {}
export class GetMagicalInfoR_Magical_S2C extends magical.message({
  err: int32(1),
  magicalList: repeated(record(2, () => Magical_GameDef_S2C)),
  historyList: repeated(record(3, () => MagicalHistoryInfo_Magical_S2C)),
  pointList: repeated(record(4, () => MagicalPointList_Magical_S2C)),
}) {}

/**
 * Equips a hero with a relic. If another hero wears this relic, that hero loses it. The hero's previous relic is taken
 * off.
 */
export class PutOnMagical_Magical_C2S extends magical.message({ uuid: string(1), heroUuid: string(2) }) {}
export class PutOnMagicalR_Magical_S2C extends magical.message({ err: int32(1), ...updatedMagicalFields }) {}

export class PutDownMagical_Magical_C2S extends magical.message({ uuid: string(1) }) {}
export class PutDownMagicalR_Magical_S2C extends magical.message({ err: int32(1), ...updatedMagicalFields }) {}

/**
 * Levels up a relic. If it is part of a stack, it is separated from the stack and gets its own id. Its first star or
 * engraving has the same effect.
 */
export class UpGradeMagical_Magical_C2S extends magical.message({
  uuid: string(1),
  /** Pieces to consume as material. */
  costs: repeated(record(2, () => UuidCostInfo_GameDef_S2C)),
}) {}
export class UpGradeMagicalR_Magical_S2C extends magical.message({ err: int32(1), ...updatedMagicalFields }) {}

export class UpStarMagical_Magical_C2S extends magical.message({
  uuid: string(1),
  pos: uint32(2),
  level: uint32(3),
  costs: repeated(record(4, () => UuidCostInfo_GameDef_S2C)),
}) {}
export class UpStarMagicalR_Magical_S2C extends magical.message({ err: int32(1), ...updatedMagicalFields }) {}

/** Engraves an attribute or skill into a relic. `pos` is the position among its entries, from 1. */
export class EngraveMagical_Magical_C2S extends magical.message({
  uuid: string(1),
  itemCode: uint32(2),
  pos: uint32(3),
}) {}
export class EngraveMagicalR_Magical_S2C extends magical.message({
  err: int32(1),
  ...updatedMagicalFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/** Resets a relic and refunds its upgrade costs, except for engravings. */
export class RollbackMagical_Magical_C2S extends magical.message({ uuid: string(1) }) {}
export class RollbackMagicalR_Magical_S2C extends magical.message({
  err: int32(1),
  ...updatedMagicalFields,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

export class RollbackMagicalPreview_Magical_C2S extends magical.message({ uuid: string(1) }) {}
export class RollbackMagicalPreviewR_Magical_S2C extends magical.message({
  err: int32(1),
  rewardPreview: record(2, () => SClientRewardPreview_GameDef_S2C),
}) {}

/** Push: stacks of relics that were changed by requests of other modules. */
export class PushMagicalListP_Magical_S2C extends magical.message({
  magicalList: repeated(record(1, () => Magical_GameDef_S2C)),
}) {}

/** Claims a handbook point for a relic. `num` is the number of points claimed for it, including this one. */
export class ActivateMagicalHandbook_Magical_C2S extends magical.message({ code: uint32(1), num: uint32(2) }) {}
export class ActivateMagicalHandbookR_Magical_S2C extends magical.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  pointList: repeated(record(3, () => MagicalPointList_Magical_S2C)),
}) {}

export class MagicalHistoryListP_Magical_S2C extends magical.message({
  historyList: repeated(record(1, () => MagicalHistoryInfo_Magical_S2C)),
}) {}
