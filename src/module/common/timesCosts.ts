import type { EntityRecord, EntityTriple } from '#config/schema/entities';

/** What so many times a price, or a reward, is. */
export const timesCosts = (triples: readonly EntityTriple[], times: number): EntityRecord[] =>
  triples.map(([type, code, num]) => ({ type, code, num: num * times }));
