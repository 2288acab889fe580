/*
 * Defines the messages through which equipment is read, upgraded and reset, either one piece at a
 * time by `uuid` or for a whole hero by `heroUuid`. Requests end in `C2S`, and their answers carry
 * `err` as field 1. Answers to requests that change equipment also spread in `updatedEquipFields`,
 * while the preview answers only list rewards. Changes caused by other modules arrive in a
 * separate push.
 */
import { extra, int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import {
  Equip_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
  SClientRewardPreview_GameDef_S2C,
} from './GameDefProto';
import { serverModule } from './serverModules';

/**
 * `GameDef` comes from the same helper and numbers its records by declaration order, so don't
 * reorder or remove classes here without checking that.
 */
const equip = serverModule('Equip');

/** Field of an answer: equipment changed by the request. */
const updatedEquipFields = { equipList: extra(repeated(record(15, () => Equip_GameDef_S2C))) };

export class GetEquipInfo_Equip_C2S extends equip.message({}) {}
/**
 * Here the list is field 2 and not `extra`, unlike the shared `equipList`, which is field 15.
 */
export class GetEquipInfoR_Equip_S2C extends equip.message({
  err: int32(1),
  equipList: repeated(record(2, () => Equip_GameDef_S2C)),
}) {}

export class EquipUpGrade_Equip_C2S extends equip.message({ uuid: string(1), level: uint32(2) }) {}
/**
 * The spread adds field 15, which can't collide with 1 and 2. New fields must avoid all three
 * numbers.
 */
export class EquipUpGradeR_Equip_S2C extends equip.message({
  err: int32(1),
  ...updatedEquipFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

export class EquipUpSection_Equip_C2S extends equip.message({ uuid: string(1), sectionLevel: uint32(2) }) {}
export class EquipUpSectionR_Equip_S2C extends equip.message({
  err: int32(1),
  ...updatedEquipFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/** Push: equipment that was changed by requests of other modules. */
export class EquipListP_Equip_S2C extends equip.message(
  { equipList: repeated(record(1, () => Equip_GameDef_S2C)) },
  { extra: true },
) {}

export class RollBackEquip_Equip_C2S extends equip.message({ uuid: string(1) }) {}
export class RollBackEquipR_Equip_S2C extends equip.message({
  err: int32(1),
  ...updatedEquipFields,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

export class RollBackEquipPreview_Equip_C2S extends equip.message({ uuid: string(1) }) {}
/**
 * The preview is one flat list, whereas `clientReward` in the actual reset groups rewards by type.
 */
export class RollBackEquipPreviewR_Equip_S2C extends equip.message({
  err: int32(1),
  rewardPreview: record(2, () => SClientRewardPreview_GameDef_S2C),
}) {}

/**
 * Upgrades several pieces of a hero's equipment. `goals` contains each piece with the `level` and `sectionLevel` to
 * reach.
 */
export class EquipOneKeyUpGrade_Equip_C2S extends equip.message({
  heroUuid: string(1),
  goals: repeated(record(2, () => Equip_GameDef_S2C)),
}) {}
/**
 * A single `clientCost` covers the whole request, without a breakdown by goal.
 */
export class EquipOneKeyUpGradeR_Equip_S2C extends equip.message({
  err: int32(1),
  ...updatedEquipFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

export class OneKeyRollBackEquipPreview_Equip_C2S extends equip.message({ heroUuid: string(1) }) {}
export class OneKeyRollBackEquipPreviewR_Equip_S2C extends equip.message({
  err: int32(1),
  rewardPreview: record(2, () => SClientRewardPreview_GameDef_S2C),
}) {}

/** Resets a hero's equipment and refunds all upgrade costs. */
export class OneKeyRollBackEquip_Equip_C2S extends equip.message({ heroUuid: string(1) }) {}
export class OneKeyRollBackEquipR_Equip_S2C extends equip.message({
  err: int32(1),
  ...updatedEquipFields,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}
