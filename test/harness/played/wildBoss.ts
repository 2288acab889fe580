import { Challenge_TrialBoss_C2S } from '#proxy/TrialBossProto';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Fights the boss twice, because only the better result counts. */
export default ({ ask }: SimulatedPlayer): void => {
  for (let i = 0; i < 2; i++) ask(Challenge_TrialBoss_C2S, {});
};
