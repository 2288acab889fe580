import type { EntityTriple } from '../schema/entities';

/** What leads out of a level. */
export type PriceOf = (level: number) => readonly EntityTriple[];

/** All entities of the lists, each named once. */
export function sumTriples(...lists: readonly (readonly EntityTriple[])[]): EntityTriple[] {
  const sums = new Map<string, EntityTriple>();
  for (const [type, code, num] of lists.flat()) {
    const key = `${type}/${code}`;
    sums.set(key, [type, code, num + (sums.get(key)?.[2] ?? 0)]);
  }
  return [...sums.values()];
}

/** What leads from one level to another. */
export const priceBetween = (from: number, to: number, priceOf: PriceOf): EntityTriple[] =>
  sumTriples(...Array.from({ length: Math.max(0, to - from) }, (_, i) => priceOf(from + i)));
