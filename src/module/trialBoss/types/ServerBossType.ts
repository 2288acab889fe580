/** Both modes tell of the same things. */
export { TrialBossType as ServerBossType } from './TrialBossType';
