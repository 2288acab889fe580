/** Both modes have the same events. */
export { TrialBossType as ServerBossType } from './TrialBossType';
