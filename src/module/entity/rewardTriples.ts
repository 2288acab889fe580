import type { EntityTriple } from '#config/schema/entities';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import { EntityDataParser } from './EntityDataParser';

/** Returns what a reward consists of, in the order in which rewards are shown. Equal things are one entry. */
export function rewardTriples(reward: SClientReward_GameDef_S2C | undefined): EntityTriple[] {
  const { entites = [] } = EntityDataParser.Ins.getRewardFromSClientReward(reward)?.rewardList ?? {};
  return Array.from(entites, ({ type, code, num }) => [type, code, num]);
}
