import { int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import {
  Equip_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
  SClientRewardPreview_GameDef_S2C,
} from './GameDefProto';
import { serverModule } from './serverModules';

const equip = serverModule('Equip');

export class GetEquipInfo_Equip_C2S extends equip.message({}) {}
export class GetEquipInfoR_Equip_S2C extends equip.message({
  err: int32(1),
  equipList: repeated(record(2, () => Equip_GameDef_S2C)),
}) {}

export class EquipUpGrade_Equip_C2S extends equip.message({ uuid: string(1), level: uint32(2) }) {}
export class EquipUpGradeR_Equip_S2C extends equip.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

export class EquipUpSection_Equip_C2S extends equip.message({ uuid: string(1), sectionLevel: uint32(2) }) {}
export class EquipUpSectionR_Equip_S2C extends equip.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/** Pieces that are new, or have changed. */
export class EquipListP_Equip_S2C extends equip.message({ equipList: repeated(record(1, () => Equip_GameDef_S2C)) }) {}

export class RollBackEquip_Equip_C2S extends equip.message({ uuid: string(1) }) {}
export class RollBackEquipR_Equip_S2C extends equip.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

export class RollBackEquipPreview_Equip_C2S extends equip.message({ uuid: string(1) }) {}
export class RollBackEquipPreviewR_Equip_S2C extends equip.message({
  err: int32(1),
  rewardPreview: record(2, () => SClientRewardPreview_GameDef_S2C),
}) {}

/** Raises the pieces of a hero: the goals are these as they are to be, by level and section. */
export class EquipOneKeyUpGrade_Equip_C2S extends equip.message({
  heroUuid: string(1),
  goals: repeated(record(2, () => Equip_GameDef_S2C)),
}) {}
export class EquipOneKeyUpGradeR_Equip_S2C extends equip.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

export class OneKeyRollBackEquipPreview_Equip_C2S extends equip.message({ heroUuid: string(1) }) {}
export class OneKeyRollBackEquipPreviewR_Equip_S2C extends equip.message({
  err: int32(1),
  rewardPreview: record(2, () => SClientRewardPreview_GameDef_S2C),
}) {}

/** Gives back all that raised the pieces of a hero. */
export class OneKeyRollBackEquip_Equip_C2S extends equip.message({ heroUuid: string(1) }) {}
export class OneKeyRollBackEquipR_Equip_S2C extends equip.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}
