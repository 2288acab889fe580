import { RandomStream } from '../RandomStream';

/** From the smallest to the largest, with their widths in the game's pictures. */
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

/** How many a player gets, of the smallest kinds. */
export const STOCK = 80;
const DEALT_KINDS = 4;
/** Seconds. */
export const FRUIT_TIME = 120;

/** What a new fruit of a kind brings. Two of the largest burst, and bring as much as one of the next kind would. */
export const pointsOf = (kind: number): number => 10 * 2 ** kind;

/** The kinds that a player gets in a game, one after another. */
export function deal(seed: string): number[] {
  const random = new RandomStream(seed);
  return Array.from({ length: STOCK }, () => random.below(DEALT_KINDS));
}

/** Were all dealt fruits to grow together and burst, each would count once for every kind up to there. */
export const mostPoints = (seed: string): number =>
  deal(seed).reduce((sum, kind) => sum + pointsOf(kind), 0) * FRUITS.length;
