import { extra, int32, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { CommonRankItem_GameDef_S2C, SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const guildTranscript = serverModule('GuildTranscript');

/** How hard a guild instance is. */
export enum GuildTranscriptCreepEventDifficultyT_GuildTranscript_Enum {
  Lower = 1,
  Middle = 2,
  High = 3,
}

/** How far the guild is, and what the player may still do today. */
export class GuildTranscriptInfo_GuildTranscript_S2C extends guildTranscript.message({
  /** The last boss that the guild has beaten. */
  killedId: uint32(1),
  /** Challenges left. */
  num: uint32(2),
  purchasedNum: uint32(3),
}) {}

export class GuildTranscriptBoss_GuildTranscript_S2C extends guildTranscript.message({
  id: uint32(1),
  life: uint64(2),
  lifeMax: uint64(3),
  /** Who has taken how much of it. */
  ranks: repeated(record(4, () => CommonRankItem_GameDef_S2C)),
}) {}

export class GetGuildTranscriptInfo_GuildTranscript_C2S extends guildTranscript.message({}) {}
/** With the boss that stands now. */
export class GetGuildTranscriptInfoR_GuildTranscript_S2C extends guildTranscript.message({
  err: int32(1),
  info: record(2, () => GuildTranscriptInfo_GuildTranscript_S2C),
  boss: record(3, () => GuildTranscriptBoss_GuildTranscript_S2C),
}) {}

/** One that may have been beaten long ago. */
export class GetGuildTranscriptBoss_GuildTranscript_C2S extends guildTranscript.message({ id: uint32(1) }) {}
export class GetGuildTranscriptBossR_GuildTranscript_S2C extends guildTranscript.message({
  err: int32(1),
  boss: record(2, () => GuildTranscriptBoss_GuildTranscript_S2C),
}) {}

/**
 * `id` is the boss that the player saw; `num` is 1 for a challenge that is bought with it, and `done` how many he had bought when
 * he saw the price.
 */
export class ChallengeGuildTranscript_GuildTranscript_C2S extends guildTranscript.message({
  id: uint32(1),
  num: uint32(2),
  done: uint32(3),
}) {}
/** Its reward belongs to the fight, which arrives as a push. */
export class ChallengeGuildTranscriptR_GuildTranscript_S2C extends guildTranscript.message({
  err: int32(1),
  info: extra(record(2, () => GuildTranscriptInfo_GuildTranscript_S2C)),
  boss: extra(record(3, () => GuildTranscriptBoss_GuildTranscript_S2C)),
  clientReward: record(5, () => SClientReward_GameDef_S2C),
  clientCost: record(6, () => SClientCost_GameDef_S2C),
}) {}

/** Another member has struck. */
export class GuildTranscriptBossP_GuildTranscript_S2C extends guildTranscript.message(
  { killedId: uint32(1), boss: record(2, () => GuildTranscriptBoss_GuildTranscript_S2C) },
  { extra: true },
) {}
