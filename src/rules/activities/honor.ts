import type { EntityTriple } from '#config/schema/entities';
import { HonorOrderLevelLO } from '#config/tables/activity';
import { Json } from '#extension/collection/Json';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { PassLevel, PassState } from './passes';

/**
 * Chest that players fill with points after the last level of the honor pass. Each filling needs `points` points. At
 * most `times` fillings are possible per run.
 */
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
        /** Points within the current level. */
        readonly exp: number;
      };
    };
  }
}

/** Rows of all levels of the honor pass. */
export const getHonorRows = (): HonorOrderLevelLO[] =>
  [...HonorOrderLevelLO.store.getValues()].filter(({ activityType }) => activityType === Code.HonorOrder);

const parseRewards = (rewards: string): readonly EntityTriple[] => Json.parseOnce(rewards) ?? [];

/**
 * Returns all levels of the pass. After the last level in the table, each filling of the chest counts as one more
 * level.
 */
export function getHonorLevels([, times, free, paid]: SuperChest): PassLevel[] {
  const levels = getHonorRows().map(
    ({ level, freeRewards, payRewards }): PassLevel => [level, parseRewards(freeRewards), parseRewards(payRewards)],
  );
  const chests = Array.from({ length: times }, (_, i): PassLevel => [levels.length + i + 1, free, paid]);
  return [...levels, ...chests];
}

/** Returns the points needed for each level, and then those for each filling of the chest. */
export const getHonorLevelPoints = ([points, times]: SuperChest): number[] => [
  ...getHonorRows().map(({ exp }) => exp),
  ...Array.from({ length: times }, () => points),
];

/** Returns the level for a total number of points, and the remaining points within that level. */
export function getLevelAndExp(
  points: number,
  pointsPerLevel: readonly number[],
): readonly [level: number, exp: number] {
  let [level, exp] = [0, points];
  while (level < pointsPerLevel.length && exp >= pointsPerLevel[level]) exp -= pointsPerLevel[level++];
  return [level, exp];
}

/** Returns the total number of points of a player who has reached `level` and has `exp` more points. */
export const getTotalPoints = (level: number, exp: number, pointsPerLevel: readonly number[]): number =>
  pointsPerLevel.slice(0, level).reduce((sum, step) => sum + step, exp);

/** Returns the next level that has a hero as reward. If there is none, returns the last level with a hero. */
export function getNextHeroLevel(reached: number): HonorOrderLevelLO | undefined {
  const levelsWithHero = getHonorRows().filter(({ isRareRewards }) => isRareRewards);
  return levelsWithHero.find(({ level }) => level > reached) ?? levelsWithHero.at(-1);
}
