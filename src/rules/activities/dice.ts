import type { EntityTriple } from '#config/schema/entities';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

type Point = readonly [x: number, y: number];

/** Pixels from one point of the board's grid to the next. */
const GRID_WIDTH = 65;
const GRID_HEIGHT = 47;

/**
 * Stones of the dice board, in grid coordinates. Each entry contains the point where the player's figure stands and the
 * point where the reward lies. The first stone has no reward.
 */
// biome-ignore format: a side a line
export const BOARD_STONES: readonly (readonly [stand: Point, reward?: Point])[] = [
  [[0, 0]],
  [[-1, 1], [-2, 0]], [[-2, 2], [-3, 1]], [[-3, 3], [-4, 4]],
  [[-2, 4], [-3, 5]], [[-1, 5], [-2, 6]], [[0, 6], [1, 7]],
  [[-1, 7], [0, 8]], [[-2, 8], [-3, 7]], [[-3, 9], [-4, 10]],
  [[-2, 10], [-3, 11]], [[-1, 11], [-2, 12]], [[0, 12], [1, 13]],
  [[1, 11], [2, 12]], [[2, 10], [3, 11]], [[3, 9], [4, 10]], [[4, 8], [5, 9]],
  [[3, 7], [2, 6]], [[4, 6], [5, 7]], [[5, 5], [6, 6]],
  [[4, 4], [5, 3]], [[3, 3], [4, 2]], [[2, 2], [3, 1]], [[1, 1], [2, 0]],
];

/** Returns a position in pixels, relative to the first stone. */
export const toBoardPosition = ([x, y]: Point) => ({ x: x * GRID_WIDTH, y: y * GRID_HEIGHT });

/** Numbers of throws that can be made at once. */
export const THROW_COUNTS = [1, 10] as const;

/**
 * Rewards of a stone on the dice board. If a stone has several rewards, a building is shown on it, and the player gets
 * one of the rewards at random.
 */
type StoneRewards = readonly [cell: number, rewards: readonly EntityTriple[], building: string];
type LapPrize = readonly [laps: number, rewards: readonly EntityTriple[]];

interface DiceData {
  /** Number of the stone on which the player stands. */
  readonly id: number;
  readonly round: number;
  /** Laps whose prizes the player has claimed. */
  readonly targeted: readonly number[];
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.DiceBoard]: {
      /** `page` is the number of laps on each page of the preview. */
      config: readonly [
        cells: readonly StoneRewards[],
        cost: readonly [EntityTriple],
        free: 0,
        laps: readonly LapPrize[],
        free: 0,
        page: number,
      ];
      data: DiceData;
      answer: { readonly steps: readonly number[] };
    };
  }
}

/** Returns the first lap prize that hasn't been claimed, or the last one if all are claimed. */
export function getCurrentLapPrize(
  laps: readonly LapPrize[],
  { round, targeted }: Pick<DiceData, 'round' | 'targeted'>,
) {
  const claimed: readonly number[] = Array.isArray(targeted) ? targeted : [];
  const next = laps.find(([needed]) => round < needed || !claimed.includes(needed));
  const [needed, rewards] = next ?? laps[laps.length - 1];
  const { AVAILABLE, UNAVAILABLE, RECEIVED } = REWARD_STATUS;
  return { needed, rewards, status: next ? (round < needed ? UNAVAILABLE : AVAILABLE) : RECEIVED };
}
