import { EEntityType_Common_Enum as Entity, type GashaponType_Common_Enum as Pool } from '#proxy/CommonProto';
import { drawByWeight } from './drawByWeight';
import type { EntityTriple } from './schema/entities';
import { HeroLO } from './tables/hero';
import { GashaponItemsLO, GashaponTimesLO } from './tables/toy';

// Rules for drawing prizes such as heroes. The server uses them for the draws, and the client to show the
// probabilities. The first draw has the number 1.

export interface PrizeChance {
  readonly prize: EntityTriple;
  /** Probability, from 0 to 1. */
  readonly probability: number;
}

/** Returns the colour of a hero prize, or undefined for other prizes such as shards. */
export const heroColorOf = ([type, code]: EntityTriple): number | undefined =>
  type === Entity.EEntityTypeHero ? HeroLO.get(code)?.color : undefined;

/**
 * Returns the number of draws until the next guaranteed hero: 1 if the next draw is guaranteed, undefined if no more
 * are guaranteed.
 */
export function getDrawsUntilGuaranteed({ first, every }: GashaponTimesLO, drawsDone: number): number | undefined {
  if (drawsDone < first) return first - drawsDone;
  return every > 0 ? every - ((drawsDone - first) % every) : undefined;
}

/**
 * Returns the possible prizes of draw number `draw`, with their probabilities. Pass 0 to get the probabilities of a
 * draw without a guaranteed hero.
 */
export function getPrizeChances(type: Pool, draw: number): PrizeChance[] {
  const isGuaranteed = (row: GashaponTimesLO) => row.type === type && getDrawsUntilGuaranteed(row, draw - 1) === 1;
  const guaranteedColor = GashaponTimesLO.store.find(isGuaranteed)?.color;
  const rows = GashaponItemsLO.store.getValues().flatMap(({ type: pool, weight, rewards }) => {
    const prize = pool === type ? rewards?.triples[0] : undefined;
    return prize && (!guaranteedColor || heroColorOf(prize) === guaranteedColor) ? [{ prize, weight }] : [];
  });
  const total = rows.reduce((sum, { weight }) => sum + weight, 0);
  return rows.map(({ prize, weight }) => ({ prize, probability: weight / total }));
}

/** Draws a prize. `randomValue` is a number from 0 to 1. */
export const drawPrize = (type: Pool, draw: number, randomValue: number): EntityTriple =>
  drawByWeight(getPrizeChances(type, draw), ({ probability }) => probability, randomValue)!.prize;
