import { extra, int32, record, repeated, uint32 } from '#extension/socket/Field';
import { GuildSkill_GameDef_S2C, SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import type { HeroProfessionType_Hero_Enum } from './HeroProto';
import { serverModule } from './serverModules';

const guildSkill = serverModule('GuildSkill');

export class GetGuildSkillInfo_GuildSkill_C2S extends guildSkill.message({}) {}
export class GetGuildSkillInfoR_GuildSkill_S2C extends guildSkill.message({
  err: int32(1),
  skills: repeated(record(2, () => GuildSkill_GameDef_S2C)),
  /** Number of times that the player has reset guild skills. */
  resetNum: uint32(3),
}) {}

/** Learns a guild skill. `level` is the level to reach. */
export class LearnGuildSkill_GuildSkill_C2S extends guildSkill.message({
  professionType: uint32<HeroProfessionType_Hero_Enum>(1),
  type: uint32(2),
  level: uint32(3),
}) {}
export class LearnGuildSkillR_GuildSkill_S2C extends guildSkill.message({
  err: int32(1),
  skill: record(2, () => GuildSkill_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/**
 * Resets all guild skills of a profession. `num` is the number of resets including this one, so a repeated request
 * resets only once.
 */
export class ResetGuildSkill_GuildSkill_C2S extends guildSkill.message({
  professionType: uint32<HeroProfessionType_Hero_Enum>(1),
  num: uint32(2),
}) {}
export class ResetGuildSkillR_GuildSkill_S2C extends guildSkill.message({
  err: int32(1),
  /** Skills that remain after the reset. */
  skills: extra(repeated(record(2, () => GuildSkill_GameDef_S2C))),
  resetNum: extra(uint32(3)),
  clientReward: record(4, () => SClientReward_GameDef_S2C),
  clientCost: record(5, () => SClientCost_GameDef_S2C),
}) {}
