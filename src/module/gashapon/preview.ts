import { getPrizeChances, heroColorOf } from '#config/gashapon';
import type { EntityRecord } from '#config/schema/entities';
import { EColorType_Common_Enum as Color, type GashaponType_Common_Enum as Pool } from '#proxy/CommonProto';

export interface RankPreview {
  readonly title: string;
  /** Probability per draw, 0 to 1. */
  readonly share: number;
  readonly heroes: readonly EntityRecord[];
}

/** Ranks from the best to the lowest, each with the lowest quality that belongs to it. */
const RANKS = [
  ['传 说 英 雄', Color.EColorTypeRed],
  ['精 英 英 雄', Color.EColorTypeOrange],
  ['稀 有 英 雄', Color.EColorTypePurple],
  ['普 通 英 雄', 0],
] as const;

/** Probabilities of an ordinary draw. Draws with a guaranteed prize aren't included. */
export function previewOf(pool: Pool): { ranks: RankPreview[]; others: { entity: EntityRecord; share: number }[] } {
  const chances = getPrizeChances(pool, 0).map(({ prize, probability }) => {
    const [type, code, num] = prize;
    return { entity: { type, code, num }, share: probability, color: heroColorOf(prize) };
  });
  const ranks = RANKS.map(([title, lowestColor], i) => {
    const colorLimit = i > 0 ? RANKS[i - 1][1] : Number.POSITIVE_INFINITY;
    const heroes = chances.filter(({ color = -1 }) => color >= lowestColor && color < colorLimit);
    const share = heroes.reduce((sum, each) => sum + each.share, 0);
    return { title, share, heroes: heroes.sort((a, b) => b.color! - a.color!).map(({ entity }) => entity) };
  });
  return { ranks, others: chances.filter(({ color }) => color === undefined) };
}

export const percentOf = (share: number): string => `${Number((100 * share).toFixed(2))}%`;
