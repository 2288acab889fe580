import { Challenge_TrialBoss_C2S } from '#proxy/TrialBossProto';
import type { Newcomer } from '../Newcomer';

/** Twice: the better blow counts. */
export default ({ ask }: Newcomer): void => {
  for (let i = 0; i < 2; i++) ask(Challenge_TrialBoss_C2S, {});
};
