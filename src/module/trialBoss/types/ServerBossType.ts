/** The field boss and the world boss have the same events. */
export { TrialBossType as ServerBossType } from './TrialBossType';
