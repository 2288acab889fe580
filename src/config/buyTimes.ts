import { ConfigMgr } from './ConfigMgr';
import { priceBetween } from './growth/costs';
import type { EntityRecord, EntityTriple } from './schema/entities';
import { PublicBuyCostLO } from './tables/vip';

/** More than anybody buys at once. */
export const MOST_AT_ONCE = 999;

/** What the next purchases of a module's repeatable action cost together; nothing when they have no price. */
export function priceOf(moduleId: number, hasBuyNum: number, count: number): EntityRecord | undefined {
  let sum: EntityRecord | undefined;
  for (let i = 0; i < count; i++) {
    const cost = ConfigMgr.publicBuyCostConfig(moduleId, hasBuyNum + i)?.costs?.triples[0];
    if (!cost) return undefined;
    const [type, code, num] = cost;
    sum = { type, code, num: num + (sum?.num ?? 0) };
  }
  return sum;
}

/** What leads from so many purchases of a module to so many. */
export const purchasePrice = (moduleId: number, from: number, to: number): EntityTriple[] =>
  priceBetween(from, to, (times) => ConfigMgr.publicBuyCostConfig(moduleId, times)?.costs?.triples ?? []);

/** How many the player may still buy and can pay; `owned` is what the player has of the price's currency. */
export function mostPurchases(moduleId: number, maxBuyNum: number, hasBuyNum: number, owned: number): number {
  const allowed = Math.min(maxBuyNum - hasBuyNum, MOST_AT_ONCE);
  let paid = 0;
  for (let i = 0; i < allowed; i++) {
    paid += priceOf(moduleId, hasBuyNum + i, 1)?.num ?? Number.POSITIVE_INFINITY;
    if (paid > owned) return i;
  }
  return Math.max(0, allowed);
}

/** For what can be bought as often as it has prices. */
export const pricesOf = (moduleId: number): number =>
  PublicBuyCostLO.store.filter(({ type }) => type === moduleId).length;
