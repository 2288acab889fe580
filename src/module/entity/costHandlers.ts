import type { SClientCost_GameDef_S2C } from '#proxy/GameDefProto';
import { EntityDataParser } from './EntityDataParser';

/** Response handler for proxies: subtracts the costs that an answer contains from what the player has. */
export const costHandlers = {
  clientCost: (cost: SClientCost_GameDef_S2C) => EntityDataParser.Ins.applyCost(cost),
};
