import { extra, int32, record, uint64 } from '#extension/socket/Field';
import { serverModule } from './serverModules';

const trialBoss = serverModule('TrialBoss');

export class TrialBossInfo_TrialBoss_S2C extends trialBoss.message({
  /** Highest damage of the day. */
  maxHurt: uint64(1),
}) {}

export class GetTrialBossInfo_TrialBoss_C2S extends trialBoss.message({}) {}
export class GetTrialBossInfoR_TrialBoss_S2C extends trialBoss.message({
  err: int32(1),
  info: record(2, () => TrialBossInfo_TrialBoss_S2C),
}) {}

/** Starts the fight. The server sends the record of the fight in a separate message. */
export class Challenge_TrialBoss_C2S extends trialBoss.message({}) {}
export class ChallengeR_TrialBoss_S2C extends trialBoss.message({
  err: int32(1),
  info: extra(record(2, () => TrialBossInfo_TrialBoss_S2C)),
}) {}
