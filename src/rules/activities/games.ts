import type { EntityTriple } from '#config/schema/entities';
import { HangUpLO } from '#config/tables/stage';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Round } from '../games/rhythm';

/** Short games of skill: a few times a day, for points. */
export const GAMES = [Code.FairyFlying, Code.Elimination, Code.HitWatermelon] as const;
export type GameCode = (typeof GAMES)[number];

/** What so many points bring: food by minutes of the pot, and things. */
export type Prize = readonly [points: number, minutes: number, things: readonly EntityTriple[]];

/** The last prize that a row names is the highest. Whoever reaches none gets so many minutes of food. */
export type GameConfig = readonly [
  prizes: readonly Prize[],
  comfort: number,
  gamesADay: number,
  rules: readonly [title: string, tip: string],
  /** Those of the tune, where there is one. */
  rounds?: readonly Round[],
];

/** How far a player is. A game that has no result yet still counts as left. */
export interface GameData {
  readonly times: number;
  readonly best: number;
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<GameCode, { config: GameConfig; data: GameData; answer: Begun }> {}
}

/** What the client sends to begin. All else is a result, whose answer just pays. */
export const BEGIN = { operType: 1 } as const;

/** The answer to that: all that is left to chance follows from the seed. */
export interface Begun {
  readonly seed: string;
}

/** What points bring at a stage. */
export function prizeOf([prizes, comfort]: GameConfig, points: number, stage: number): EntityTriple[] {
  const [, minutes, things] = prizes.findLast(([from]) => points >= from) ?? [0, comfort, []];
  return [...things, foodOf(minutes, stage)];
}

export const FOOD = [Entity.EEntityTypeMoney, Money.EPropertyTypeGold] as const;

/** The row of a stage tells what ten minutes pay. */
const foodOf = (minutes: number, stage: number): EntityTriple => [
  ...FOOD,
  Math.round(((HangUpLO.get(stage)?.baseGold ?? 0) * minutes) / 10),
];
