import { ConfigMgr } from './ConfigMgr';
import { getPriceBetween } from './growth/costs';
import type { EntityTriple } from './schema/entities';
import { PublicBuyCostLO } from './tables/vip';

/** Maximum number of items per purchase. */
export const MAX_PER_PURCHASE = 999;

/** Whether the player can buy additional attempts in a module. */
export const canBuyMoreUses = (moduleId: number): boolean => ConfigMgr.publicBuyCostConfig(moduleId, 0) !== undefined;

/** Returns the total price of purchases number `from` + 1 to `to` in a module. An empty list means free. */
export const getPurchasePrice = (moduleId: number, from: number, to: number): EntityTriple[] =>
  getPriceBetween(from, to, (times) => ConfigMgr.publicBuyCostConfig(moduleId, times)?.costs?.triples ?? []);

/**
 * Number of price rows of a module. If every purchase has its own row, this is also the maximum number of purchases.
 */
export const countPriceRows = (moduleId: number): number =>
  PublicBuyCostLO.store.filter(({ type }) => type === moduleId).length;
