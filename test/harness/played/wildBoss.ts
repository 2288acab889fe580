import { Challenge_TrialBoss_C2S } from '#proxy/TrialBossProto';
import type { Newcomer } from '../Newcomer';

/** Fights twice, because the better result counts. */
export default ({ ask }: Newcomer): void => {
  for (let i = 0; i < 2; i++) ask(Challenge_TrialBoss_C2S, {});
};
