import type { EntityTriple } from '../schema/entities';

/** Function that returns the cost of an upgrade from `level` to the next level. */
export type PriceOf = (level: number) => readonly EntityTriple[];

/** Adds up lists of entities. Each entity occurs once in the result. */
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

/** Multiplies the amounts of all entities. */
export const scaleAmounts = (entities: readonly EntityTriple[], factor: number): EntityTriple[] =>
  entities.map(([type, code, num]) => [type, code, num * factor]);

/**
 * Cost of a single piece. If the price rises with each piece, this is a function that returns the total cost of `count`
 * pieces.
 */
export type UnitCosts = readonly EntityTriple[] | ((count: number) => readonly EntityTriple[]);

/** Returns the total cost of `count` pieces. */
export const getPriceOfCount = (costs: UnitCosts, count: number): readonly EntityTriple[] =>
  typeof costs === 'function' ? costs(count) : scaleAmounts(costs, count);

/** Returns the total cost of going from level `from` to level `to`. */
export const getPriceBetween = (from: number, to: number, priceOf: PriceOf): EntityTriple[] =>
  sumTriples(...Array.from({ length: Math.max(0, to - from) }, (_, i) => priceOf(from + i)));
