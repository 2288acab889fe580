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

/** The stacks that a request has changed. A `num` of 0 says that one is gone. */
const changed = { magicalList: extra(repeated(record(15, () => Magical_GameDef_S2C))) };

/** The most stars that the player has ever given a code. */
export class MagicalHistoryInfo_Magical_S2C extends magical.message({ code: uint32(1), starLevel: uint32(2) }) {}
/** So many points of the handbook have been claimed for a code: the first for owning it, then one for each star. */
export class MagicalPointList_Magical_S2C extends magical.message({ code: uint32(1), num: uint32(2) }) {}

export class GetMagicalInfo_Magical_C2S extends magical.message({}) {}
export class GetMagicalInfoR_Magical_S2C extends magical.message({
  err: int32(1),
  magicalList: repeated(record(2, () => Magical_GameDef_S2C)),
  historyList: repeated(record(3, () => MagicalHistoryInfo_Magical_S2C)),
  pointList: repeated(record(4, () => MagicalPointList_Magical_S2C)),
}) {}

/** Takes the item off whoever wears it, and its new wearer's own one off, too. */
export class PutOnMagical_Magical_C2S extends magical.message({ uuid: string(1), heroUuid: string(2) }) {}
export class PutOnMagicalR_Magical_S2C extends magical.message({ err: int32(1), ...changed }) {}

export class PutDownMagical_Magical_C2S extends magical.message({ uuid: string(1) }) {}
export class PutDownMagicalR_Magical_S2C extends magical.message({ err: int32(1), ...changed }) {}

/** An item that was taken from a stack has an id of its own from its first level, star or engraving on. */
export class UpGradeMagical_Magical_C2S extends magical.message({
  uuid: string(1),
  /** What it is fed with. */
  costs: repeated(record(2, () => UuidCostInfo_GameDef_S2C)),
}) {}
export class UpGradeMagicalR_Magical_S2C extends magical.message({ err: int32(1), ...changed }) {}

export class UpStarMagical_Magical_C2S extends magical.message({
  uuid: string(1),
  pos: uint32(2),
  level: uint32(3),
  costs: repeated(record(4, () => UuidCostInfo_GameDef_S2C)),
}) {}
export class UpStarMagicalR_Magical_S2C extends magical.message({ err: int32(1), ...changed }) {}

/** `pos` is the place of an entry, from 1 on. */
export class EngraveMagical_Magical_C2S extends magical.message({
  uuid: string(1),
  itemCode: uint32(2),
  pos: uint32(3),
}) {}
export class EngraveMagicalR_Magical_S2C extends magical.message({
  err: int32(1),
  ...changed,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/** Gives back all that raised an item, but for what was engraved. */
export class RollbackMagical_Magical_C2S extends magical.message({ uuid: string(1) }) {}
export class RollbackMagicalR_Magical_S2C extends magical.message({
  err: int32(1),
  ...changed,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

export class RollbackMagicalPreview_Magical_C2S extends magical.message({ uuid: string(1) }) {}
export class RollbackMagicalPreviewR_Magical_S2C extends magical.message({
  err: int32(1),
  rewardPreview: record(2, () => SClientRewardPreview_GameDef_S2C),
}) {}

/** Stacks that another request has changed than one of these. */
export class PushMagicalListP_Magical_S2C extends magical.message({
  magicalList: repeated(record(1, () => Magical_GameDef_S2C)),
}) {}

/** `num` counts the points of the code that have been claimed after this one. */
export class ActivateMagicalHandbook_Magical_C2S extends magical.message({ code: uint32(1), num: uint32(2) }) {}
export class ActivateMagicalHandbookR_Magical_S2C extends magical.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  pointList: repeated(record(3, () => MagicalPointList_Magical_S2C)),
}) {}

export class MagicalHistoryListP_Magical_S2C extends magical.message({
  historyList: repeated(record(1, () => MagicalHistoryInfo_Magical_S2C)),
}) {}
