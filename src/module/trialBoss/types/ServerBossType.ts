/** The server boss uses the same event types as the trial boss. */
export { TrialBossType as ServerBossType } from './TrialBossType';
