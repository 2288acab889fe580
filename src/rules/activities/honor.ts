import type { EntityTriple } from '#config/schema/entities';
import { HonorOrderLevelLO } from '#config/tables/activity';
import { Json } from '#extension/collection/Json';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { PassLevel, PassState } from './passes';

/** Whoever is through all levels fills it with so many points each time, and so many times a run. */
export type SuperChest = readonly [
  points: number,
  times: number,
  free: readonly EntityTriple[],
  paid: readonly EntityTriple[],
];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.HonorOrder]: {
      config: readonly [goods: number, chest: SuperChest];
      data: PassState & {
        /** Points within the level. */
        readonly exp: number;
      };
    };
  }
}

/** The levels of the table. */
export const honorRows = (): HonorOrderLevelLO[] =>
  [...HonorOrderLevelLO.store.getValues()].filter(({ activityType }) => activityType === Code.HonorOrder);

const read = (rewards: string): readonly EntityTriple[] => Json.parseOnce(rewards) ?? [];

/** All that can be reached: behind the last level each filling of the chest is one more. */
export function honorLevels([, times, free, paid]: SuperChest): PassLevel[] {
  const levels = honorRows().map(
    ({ level, freeRewards, payRewards }): PassLevel => [level, read(freeRewards), read(payRewards)],
  );
  const chests = Array.from({ length: times }, (_, i): PassLevel => [levels.length + i + 1, free, paid]);
  return [...levels, ...chests];
}

/** The points that each of them takes. */
export const honorSteps = ([points, times]: SuperChest): number[] => [
  ...honorRows().map(({ exp }) => exp),
  ...Array.from({ length: times }, () => points),
];

/** How far points lead: the level, and what is left of them on the way to the next. */
export function levelAt(points: number, steps: readonly number[]): readonly [level: number, exp: number] {
  let [level, exp] = [0, points];
  while (level < steps.length && exp >= steps[level]) exp -= steps[level++];
  return [level, exp];
}

/** The points that have led there. */
export const pointsAt = (level: number, exp: number, steps: readonly number[]): number =>
  steps.slice(0, level).reduce((sum, step) => sum + step, exp);

/** The next level with a hero, or else the last one. */
export function nextRare(reached: number): HonorOrderLevelLO | undefined {
  const rare = honorRows().filter(({ isRareRewards }) => isRareRewards);
  return rare.find(({ level }) => level > reached) ?? rare.at(-1);
}
