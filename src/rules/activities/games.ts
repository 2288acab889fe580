import { FOOD } from '#config/food';
import type { EntityTriple } from '#config/schema/entities';
import { HangUpLO } from '#config/tables/stage';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { TunePart } from '../games/rhythm';

/** Short skill games that can be played a few times a day, for points. */
export const SKILL_GAMES = [Code.FairyFlying, Code.Elimination, Code.HitWatermelon] as const;
export type GameCode = (typeof SKILL_GAMES)[number];

/**
 * Prize for reaching a number of points. It consists of items, and of the food that idle production gives in `minutes`.
 */
export type GamePrize = readonly [points: number, minutes: number, things: readonly EntityTriple[]];

/**
 * Settings of a game. `prizes` are in ascending order of points. `comfort` is the food for players who miss the first
 * prize, in minutes of idle production.
 */
export type GameConfig = readonly [
  prizes: readonly GamePrize[],
  comfort: number,
  gamesADay: number,
  rules: readonly [title: string, tip: string],
  /** Rounds of the rhythm game; the other games have none. */
  rounds?: readonly TunePart[],
];

/**
 * The player's remaining games today, and the best score. A started game without a result still counts as remaining.
 */
export interface GameData {
  readonly times: number;
  readonly best: number;
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<GameCode, { config: GameConfig; data: GameData; answer: GameStart }> {}
}

/**
 * Arguments of the request that starts a game. Requests with other arguments report the result of a game, and their
 * answer contains only the reward.
 */
export const START_ARGUMENTS = { operType: 1 } as const;

/** Answer to the request that starts a game. All random events of the game are derived from the seed. */
export interface GameStart {
  readonly seed: string;
}

/** Returns the prize for a number of points. The amount of food depends on the campaign stage. */
export function gamePrizeOf([prizes, consolation]: GameConfig, points: number, stage: number): EntityTriple[] {
  const [, minutes, items] = prizes.findLast(([from]) => points >= from) ?? [0, consolation, []];
  return [...items, foodOf(minutes, stage)];
}

/** Returns the food that idle production gives in `minutes`. `baseGold` is the amount for ten minutes. */
const foodOf = (minutes: number, stage: number): EntityTriple => [
  ...FOOD,
  Math.round(((HangUpLO.get(stage)?.baseGold ?? 0) * minutes) / 10),
];
