import type { EntityTriple } from '#config/schema/entities';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import { EntityDataParser } from './EntityDataParser';

/**
 * Returns the entities of a reward as `[type, code, amount]`, in the order in which rewards are shown. Equal entities
 * are combined.
 */
export function rewardTriples(reward: SClientReward_GameDef_S2C | undefined): EntityTriple[] {
  const { entites = [] } = EntityDataParser.Ins.getRewardFromSClientReward(reward)?.rewardList ?? {};
  return Array.from(entites, ({ type, code, num }) => [type, code, num]);
}
