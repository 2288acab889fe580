import { int32, map, record, repeated, string, uint32 } from '#extension/socket/Field';
import type { EEntityType_Common_Enum, MODULE_Common_Enum } from './CommonProto';
import { Hero_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const formation = serverModule('BattleFormation');

/** A place of a battle team. */
export class TeamSlot_BattleFormation_S2C extends formation.message({
  pos: uint32(1),
  uuid: string(2),
  /** The hero of the main team whose level and rank it fights with. */
  partnerUuid: string(3),
}) {}

/** Battle teams count from 1 on. */
export class BattleTeam_BattleFormation_S2C extends formation.message({
  teamId: uint32(1),
  slots: repeated(record(2, () => TeamSlot_BattleFormation_S2C)),
  gear: repeated(record(3, () => TeamGear_BattleFormation_S2C)),
  /** Its heroes as they fight in it. */
  heroes: repeated(record(4, () => Hero_GameDef_S2C)),
}) {}

/** The team that a feature fights with; 0 for the main team. */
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

/** The whole team as it is from now on, with who resonates with whom. */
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

/** What a hero wears in a battle team, whatever it wears otherwise. */
export class TeamGear_BattleFormation_S2C extends formation.message({
  heroUuid: string(1),
  artifactUuid: string(2),
  magicalUuid: string(3),
  /** By slot. */
  runeUuids: map(4, uint32, string),
}) {}

/** Puts a piece on a hero of a battle team, and off whoever wore it there. Without a `uuid` the place becomes empty. */
export class ChangeTeamGear_BattleFormation_C2S extends formation.message({
  teamId: uint32(1),
  heroUuid: string(2),
  type: uint32<EEntityType_Common_Enum>(3),
  /** The slot of a rune; 0 empties all slots. */
  pos: uint32(4),
  uuid: string(5),
}) {}
export class ChangeTeamGearR_BattleFormation_S2C extends formation.message({
  err: int32(1),
  team: record(2, () => BattleTeam_BattleFormation_S2C),
}) {}
