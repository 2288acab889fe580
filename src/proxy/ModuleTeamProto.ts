import { int32, record, repeated, uint32 } from '#extension/socket/Field';
import type { MODULE_Common_Enum } from './CommonProto';
import { Hero_GameDef_S2C } from './GameDefProto';
import { SlotUuidInfo_Hero_S2C } from './HeroProto';
import { serverModule } from './serverModules';

const moduleTeam = serverModule('ModuleTeam');

/** Team that is used by only one feature. */
export class ModuleTeamInfo_ModuleTeam_S2C extends moduleTeam.message({
  moduleId: uint32<MODULE_Common_Enum>(1),
  /** The team's heroes as they fight in this feature. */
  heroes: repeated(record(2, () => Hero_GameDef_S2C)),
}) {}

export class GetAllModuleTeamInfo_ModuleTeam_C2S extends moduleTeam.message({}) {}
export class GetAllModuleTeamInfoR_ModuleTeam_S2C extends moduleTeam.message({
  err: int32(1),
  teams: repeated(record(2, () => ModuleTeamInfo_ModuleTeam_S2C)),
}) {}

/** Replaces all slots of a team. */
export class ChangeModuleTeam_ModuleTeam_C2S extends moduleTeam.message({
  moduleId: uint32<MODULE_Common_Enum>(1),
  slots: repeated(record(2, () => SlotUuidInfo_Hero_S2C)),
}) {}
export class ChangeModuleTeamR_ModuleTeam_S2C extends moduleTeam.message({
  err: int32(1),
  team: record(2, () => ModuleTeamInfo_ModuleTeam_S2C),
}) {}
