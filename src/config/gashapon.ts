import { EEntityType_Common_Enum as Entity, type GashaponType_Common_Enum as Pool } from '#proxy/CommonProto';
import { drawByWeight } from './drawByWeight';
import type { EntityTriple } from './schema/entities';
import { HeroLO } from './tables/hero';
import { GashaponItemsLO, GashaponTimesLO } from './tables/toy';

// By these rules the server draws, and the client says what may come. Draws are counted from 1 on.

export interface Chance {
  readonly prize: EntityTriple;
  /** Share of all draws, 0 to 1. */
  readonly share: number;
}

/** The colour of the hero that a prize is; nothing for shards. */
export const heroColorOf = ([type, code]: EntityTriple): number | undefined =>
  type === Entity.EEntityTypeHero ? HeroLO.get(code)?.color : undefined;

/** So many draws until the next one that a row speaks of, itself included; nothing when there is none left. */
export function drawsUntil({ first, every }: GashaponTimesLO, done: number): number | undefined {
  if (done < first) return first - done;
  return every > 0 ? every - ((done - first) % every) : undefined;
}

/** What a draw may bring; number 0 stands for all that aren't sure to bring something. */
export function chancesOf(type: Pool, draw: number): Chance[] {
  const isDue = (row: GashaponTimesLO) => row.type === type && drawsUntil(row, draw - 1) === 1;
  const sure = GashaponTimesLO.store.find(isDue)?.color;
  const rows = GashaponItemsLO.store.getValues().flatMap(({ type: pool, weight, rewards }) => {
    const prize = pool === type ? rewards?.triples[0] : undefined;
    return prize && (!sure || heroColorOf(prize) === sure) ? [{ prize, weight }] : [];
  });
  const total = rows.reduce((sum, { weight }) => sum + weight, 0);
  return rows.map(({ prize, weight }) => ({ prize, share: weight / total }));
}

/** `luck` lies between 0 and 1. */
export const drawPrize = (type: Pool, draw: number, luck: number): EntityTriple =>
  drawByWeight(chancesOf(type, draw), ({ share }) => share, luck)!.prize;
