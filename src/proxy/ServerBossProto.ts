import { extra, int32, record, uint32, uint64 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const serverBoss = serverModule('ServerBoss');

export class ServerBossBossInfo_ServerBoss_S2C extends serverBoss.message({ code: uint32(1) }) {}

export class ServerBossInfo_ServerBoss_S2C extends serverBoss.message({
  /** Tries left today. */
  times: uint32(1),
  /** Number of tries bought today. */
  buyTimes: uint32(2),
  /** Highest damage that the player has dealt in one fight this week. */
  maxHurt: uint64(3),
}) {}

/**
 * Tells whether the player's guild takes part. `warId` is the number of the current week, or 0 if the guild doesn't
 * take part.
 */
export class ServerBossGuildInfo_ServerBoss_S2C extends serverBoss.message({ warId: uint32(1) }) {}

/** Field of an answer: the player's state after the request. */
const updatedStateFields = { info: extra(record(2, () => ServerBossInfo_ServerBoss_S2C)) };

export class GetServerBossInfo_ServerBoss_C2S extends serverBoss.message({}) {}
export class GetServerBossInfoR_ServerBoss_S2C extends serverBoss.message({
  err: int32(1),
  bossInfo: record(2, () => ServerBossBossInfo_ServerBoss_S2C),
  info: record(3, () => ServerBossInfo_ServerBoss_S2C),
  guildInfo: record(4, () => ServerBossGuildInfo_ServerBoss_S2C),
}) {}

/** Starts the fight. The fight arrives as a push. */
export class Challenge_ServerBoss_C2S extends serverBoss.message({}) {}
export class ChallengeR_ServerBoss_S2C extends serverBoss.message({ err: int32(1), ...updatedStateFields }) {}

/** Buys tries. `done` is the number bought today before this request, so a repeated request is paid only once. */
export class BuyTimes_ServerBoss_C2S extends serverBoss.message({ num: uint32(1), done: uint32(2) }) {}
export class BuyTimesR_ServerBoss_S2C extends serverBoss.message({
  err: int32(1),
  ...updatedStateFields,
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}
