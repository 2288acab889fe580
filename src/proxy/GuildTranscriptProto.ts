import { extra, int32, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { CommonRankItem_GameDef_S2C, SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const guildTranscript = serverModule('GuildTranscript');

/** Difficulty of the fights against a guild boss. */
export enum GuildTranscriptCreepEventDifficultyT_GuildTranscript_Enum {
  Lower = 1,
  Middle = 2,
  High = 3,
}

/** The guild's progress, and the player's challenges today. */
export class GuildTranscriptInfo_GuildTranscript_S2C extends guildTranscript.message({
  /** Last boss that the guild has defeated. */
  killedId: uint32(1),
  /** Challenges left today. */
  num: uint32(2),
  purchasedNum: uint32(3),
}) {}

export class GuildTranscriptBoss_GuildTranscript_S2C extends guildTranscript.message({
  id: uint32(1),
  life: uint64(2),
  lifeMax: uint64(3),
  /** Ranking of the members by damage to this boss. */
  ranks: repeated(record(4, () => CommonRankItem_GameDef_S2C)),
}) {}

export class GetGuildTranscriptInfo_GuildTranscript_C2S extends guildTranscript.message({}) {}
/** Answer with the guild's progress and the current boss. */
export class GetGuildTranscriptInfoR_GuildTranscript_S2C extends guildTranscript.message({
  err: int32(1),
  info: record(2, () => GuildTranscriptInfo_GuildTranscript_S2C),
  boss: record(3, () => GuildTranscriptBoss_GuildTranscript_S2C),
}) {}

/** Requests any boss, even one that was defeated long ago. */
export class GetGuildTranscriptBoss_GuildTranscript_C2S extends guildTranscript.message({ id: uint32(1) }) {}
export class GetGuildTranscriptBossR_GuildTranscript_S2C extends guildTranscript.message({
  err: int32(1),
  boss: record(2, () => GuildTranscriptBoss_GuildTranscript_S2C),
}) {}

/**
 * Challenges a boss. `id` is the boss that the client shows. `num` is 1 if the request also buys this challenge. If so,
 * `done` is the number of challenges bought before this request.
 */
export class ChallengeGuildTranscript_GuildTranscript_C2S extends guildTranscript.message({
  id: uint32(1),
  num: uint32(2),
  done: uint32(3),
}) {}
/** Answer to a challenge. The fight arrives as a push. `clientReward` is shown at the end of the fight. */
export class ChallengeGuildTranscriptR_GuildTranscript_S2C extends guildTranscript.message({
  err: int32(1),
  info: extra(record(2, () => GuildTranscriptInfo_GuildTranscript_S2C)),
  boss: extra(record(3, () => GuildTranscriptBoss_GuildTranscript_S2C)),
  clientReward: record(5, () => SClientReward_GameDef_S2C),
  clientCost: record(6, () => SClientCost_GameDef_S2C),
}) {}

/** Push: another member has damaged the boss. */
export class GuildTranscriptBossP_GuildTranscript_S2C extends guildTranscript.message(
  { killedId: uint32(1), boss: record(2, () => GuildTranscriptBoss_GuildTranscript_S2C) },
  { extra: true },
) {}
