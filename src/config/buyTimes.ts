import { sumTriples } from './growth/costs';
import type { EntityRecord, EntityTriple } from './schema/entities';
import { PublicBuyCostLO } from './tables/vip';

/** More than anybody buys at once. */
export const MOST_AT_ONCE = 999;

/** What leads from so many purchases of a module to so many: each row is the price of all purchases up to the next row. */
export function purchasePrice(moduleId: number, from: number, to: number): EntityTriple[] {
  const rows = PublicBuyCostLO.store.filter(({ type }) => type === moduleId);
  const costs = rows.flatMap(({ num: first, costs }, i): EntityTriple[] => {
    const next = rows[i + 1]?.num ?? Number.POSITIVE_INFINITY;
    const count = Math.min(to, next - 1) - Math.max(from, first - 1);
    return count > 0 ? (costs?.triples ?? []).map(([type, code, num]) => [type, code, num * count]) : [];
  });
  return sumTriples(costs);
}

/** What the next purchases of a module's repeatable action cost together; nothing when they have no price. */
export function priceOf(moduleId: number, hasBuyNum: number, count: number): EntityRecord | undefined {
  const [price] = purchasePrice(moduleId, hasBuyNum, hasBuyNum + count);
  return price && { type: price[0], code: price[1], num: price[2] };
}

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
