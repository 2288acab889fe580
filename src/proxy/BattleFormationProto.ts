import { int32, map, record, repeated, string, uint32 } from '#extension/socket/Field';
import type { EEntityType_Common_Enum, MODULE_Common_Enum } from './CommonProto';
import { Hero_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const formation = serverModule('BattleFormation');

/** A slot of a battle team. */
export class TeamSlot_BattleFormation_S2C extends formation.message({
  pos: uint32(1),
  uuid: string(2),
  /** The hero of the main team whose level and rank this hero uses. */
  partnerUuid: string(3),
}) {}

/** A battle team. `teamId` starts at 1. */
export class BattleTeam_BattleFormation_S2C extends formation.message({
  teamId: uint32(1),
  slots: repeated(record(2, () => TeamSlot_BattleFormation_S2C)),
  gear: repeated(record(3, () => TeamGear_BattleFormation_S2C)),
  /** The team's heroes with the level, rank and gear that they have in this team. */
  heroes: repeated(record(4, () => Hero_GameDef_S2C)),
}) {}

/** The team that a feature uses; `teamId` is 0 for the main team. */
export class TeamUse_BattleFormation_S2C extends formation.message({
  moduleId: uint32<MODULE_Common_Enum>(1),
  teamId: uint32(2),
}) {}

export class GetBattleFormationInfo_BattleFormation_C2S extends formation.message({}) {}
export class GetBattleFormationInfoR_BattleFormation_S2C extends formation.message({
  err: int32(1),
  teams: repeated(record(2, () => BattleTeam_BattleFormation_S2C)),
  uses: repeated(record(3, () => TeamUse_BattleFormation_S2C)),
}) {}

/** Replaces all slots of a team, including the partners whose levels its heroes use. */
export class ChangeBattleTeam_BattleFormation_C2S extends formation.message({
  teamId: uint32(1),
  slots: repeated(record(2, () => TeamSlot_BattleFormation_S2C)),
}) {}
export class ChangeBattleTeamR_BattleFormation_S2C extends formation.message({
  err: int32(1),
  team: record(2, () => BattleTeam_BattleFormation_S2C),
}) {}

export class UseBattleTeam_BattleFormation_C2S extends formation.message({
  moduleId: uint32<MODULE_Common_Enum>(1),
  teamId: uint32(2),
}) {}
export class UseBattleTeamR_BattleFormation_S2C extends formation.message({
  err: int32(1),
  use: record(2, () => TeamUse_BattleFormation_S2C),
}) {}

/** Gear of a hero in a battle team. It is independent of the gear that the hero wears elsewhere. */
export class TeamGear_BattleFormation_S2C extends formation.message({
  heroUuid: string(1),
  artifactUuid: string(2),
  magicalUuid: string(3),
  /** Ids of the runes by slot. */
  runeUuids: map(4, uint32, string),
}) {}

/**
 * Gives a piece of gear to a hero of a battle team. If another hero of the team wears the piece, that hero loses it.
 * Without a `uuid`, the slot is emptied.
 */
export class ChangeTeamGear_BattleFormation_C2S extends formation.message({
  teamId: uint32(1),
  heroUuid: string(2),
  type: uint32<EEntityType_Common_Enum>(3),
  /** Slot of a rune; 0 empties all rune slots. */
  pos: uint32(4),
  uuid: string(5),
}) {}
export class ChangeTeamGearR_BattleFormation_S2C extends formation.message({
  err: int32(1),
  team: record(2, () => BattleTeam_BattleFormation_S2C),
}) {}
