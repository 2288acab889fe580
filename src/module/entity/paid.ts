import type { SClientCost_GameDef_S2C } from '#proxy/GameDefProto';
import { EntityDataParser } from './EntityDataParser';

/** For proxies: whatever an answer says was paid is gone from what the player has. */
export const paid = {
  clientCost: (cost: SClientCost_GameDef_S2C) => EntityDataParser.Ins.handleClientRewardAndCost(undefined, cost),
};
