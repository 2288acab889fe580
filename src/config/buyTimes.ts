import { ConfigMgr } from './ConfigMgr';
import { priceBetween } from './growth/costs';
import type { EntityTriple } from './schema/entities';
import { PublicBuyCostLO } from './tables/vip';

/** More than anybody buys at once. */
export const MOST_AT_ONCE = 999;

/** Whether a module sells its repeatable action at all. */
export const isForSale = (moduleId: number): boolean => ConfigMgr.publicBuyCostConfig(moduleId, 0) !== undefined;

/** Returns the whole price of a module's purchases, from the one after `from` up to number `to`. An empty price means free. */
export const purchasePrice = (moduleId: number, from: number, to: number): EntityTriple[] =>
  priceBetween(from, to, (times) => ConfigMgr.publicBuyCostConfig(moduleId, times)?.costs?.triples ?? []);

/** For what can be bought as often as it has prices. */
export const pricesOf = (moduleId: number): number =>
  PublicBuyCostLO.store.filter(({ type }) => type === moduleId).length;
