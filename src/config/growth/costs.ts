import type { EntityTriple } from '../schema/entities';

/** What leads out of a level. */
export type PriceOf = (level: number) => readonly EntityTriple[];

/** All entities of the lists, each named once. */
export function sumTriples(...lists: readonly (readonly EntityTriple[])[]): EntityTriple[] {
  const sums: [type: number, code: number, num: number][] = [];
  for (const list of lists) {
    for (const [type, code, num] of list) {
      const sum = sums.find((each) => each[0] === type && each[1] === code);
      if (sum) sum[2] += num;
      else sums.push([type, code, num]);
    }
  }
  return sums;
}

/** Multiplies the amounts. */
export const times = (entities: readonly EntityTriple[], factor: number): EntityTriple[] =>
  entities.map(([type, code, num]) => [type, code, num * factor]);

/** What one piece costs, or a function for the price of several, if the next one costs more. */
export type UnitCosts = readonly EntityTriple[] | ((count: number) => readonly EntityTriple[]);

/** The whole price of one or several. */
export const priceOfSeveral = (costs: UnitCosts, count: number): readonly EntityTriple[] =>
  typeof costs === 'function' ? costs(count) : times(costs, count);

/** What leads from one level to another. */
export const priceBetween = (from: number, to: number, priceOf: PriceOf): EntityTriple[] =>
  sumTriples(...Array.from({ length: Math.max(0, to - from) }, (_, i) => priceOf(from + i)));
