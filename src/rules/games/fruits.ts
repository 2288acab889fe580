import { RandomStream } from '../RandomStream';

/** Fruits from the smallest to the largest, with the widths of their pictures. */
export const FRUITS = [
  { name: 'lanmei', size: 50 },
  { name: 'shanzhu', size: 75 },
  { name: 'ningmeng', size: 100 },
  { name: 'hamigua', size: 125 },
  { name: 'qiyiguo', size: 150 },
  { name: 'huangtao', size: 175 },
  { name: 'yezi', size: 200 },
  { name: 'xigua', size: 225 },
  { name: 'daxigua', size: 250 },
] as const;

/** Number of fruits that a player gets in a game. */
export const FRUIT_COUNT = 80;
/** Number of kinds to which these fruits belong. They are the smallest kinds. */
const DEALT_KIND_COUNT = 4;
/** Duration of a game in seconds. */
export const FRUIT_TIME = 120;

/**
 * Returns the points for merging two fruits into one of this kind. Two fruits of the largest kind burst instead, and
 * give the same points as if there were a larger kind.
 */
export const pointsOf = (kind: number): number => 10 * 2 ** kind;

/** Returns the kinds of all fruits that a player gets in a game, in the order in which they are dropped. */
export function dealFruits(seed: string): number[] {
  const random = new RandomStream(seed);
  return Array.from({ length: FRUIT_COUNT }, () => random.nextInt(DEALT_KIND_COUNT));
}

/** Upper limit of the score. It assumes that every fruit merges through all kinds up to the largest and then bursts. */
export const maxFruitScore = (seed: string): number =>
  dealFruits(seed).reduce((sum, kind) => sum + pointsOf(kind), 0) * FRUITS.length;
