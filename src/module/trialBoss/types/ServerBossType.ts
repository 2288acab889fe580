/** The world boss uses the same event types as the field boss. */
export { TrialBossType as ServerBossType } from './TrialBossType';
