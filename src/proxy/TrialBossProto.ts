import { bool, int32, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import { serverModule } from './serverModules';

const trialBoss = serverModule('TrialBoss');

export class TrialBossInfo_TrialBoss_S2C extends trialBoss.message({
  /** The best blow of the day. */
  maxHurt: uint64(1),
  /** Presents that the player has got today, by their rows. */
  targets: repeated(uint32(2)),
}) {}

export class GetTrialBossInfo_TrialBoss_C2S extends trialBoss.message({}) {}
export class GetTrialBossInfoR_TrialBoss_S2C extends trialBoss.message({
  err: int32(1),
  info: record(2, () => TrialBossInfo_TrialBoss_S2C),
}) {}

/** The fight comes by itself, before the answer, which tells how it went. */
export class Challenge_TrialBoss_C2S extends trialBoss.message({}) {}
export class ChallengeR_TrialBoss_S2C extends trialBoss.message({
  err: int32(1),
  info: record(2, () => TrialBossInfo_TrialBoss_S2C),
  uuid: string(3),
  /** Who was fought: soon after midnight that is no longer the boss of the day. */
  bossCode: uint32(4),
  /** How many presents the damage is good for. */
  achieveNum: uint32(5),
  isNewRecord: bool(6),
}) {}
