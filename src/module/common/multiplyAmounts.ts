import type { EntityRecord, EntityTriple } from '#config/schema/entities';

/** Multiplies the amounts of a price or a reward. */
export const multiplyAmounts = (triples: readonly EntityTriple[], times: number): EntityRecord[] =>
  triples.map(([type, code, num]) => ({ type, code, num: num * times }));
