import { type EntityRecord, type EntityTriple, toRecord } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { Act340CanType } from '#rules/activities/jars';
import { findPositionOnRing } from '#rules/activities/rings';
import type { ContentOf } from '#rules/activities/types';

type JarContent = ContentOf<Code.NanGuaDeng>;

export const FLOOR_NAMES: Readonly<Record<Act340CanType, string>> = {
  [Act340CanType.LOW]: '诡秘之地',
  [Act340CanType.MID]: '幽灵秘境',
  [Act340CanType.HIGH]: '狼人秘境',
};

/** A treasure whose maximum number is at least this high counts as unlimited. */
export const UNLIMITED_COUNT = 99;

export const isTreasure = ([low, mid, high]: JarContent, code: number): boolean =>
  [low, mid, high].some((treasures) => treasures.some(([each]) => each === code));

export const isSpecial = (content: JarContent, code: number): boolean => content[4].some(([each]) => each === code);

/** Cost of one hit. */
export const hitCostOf = ([, , , , , , [[type, code, num = 1]]]: JarContent): EntityTriple => [type, code, num];

/** Everything that jars can contain. Treasures come last. */
const listRewards = ([low, mid, high, normalRewards, specials]: JarContent): (readonly [
  code: number,
  reward: EntityTriple,
])[] => [
  ...[...normalRewards, ...specials].map(([code, , reward]) => [code, reward] as const),
  ...[...low, ...mid, ...high].map(([code, reward]) => [code, reward] as const),
];

/** Returns the reward with this code, or undefined if no jar can contain it. */
export function findRewardByCode(content: JarContent, code: number): EntityRecord | undefined {
  const reward = listRewards(content).find(([each]) => each === code)?.[1];
  return reward && toRecord(reward);
}

/** Returns the code of a reward that was found in a jar. */
export function rewardCodeOf(content: JarContent, reward: EntityTriple): number | undefined {
  const contents = listRewards(content);
  const position = findPositionOnRing(
    reward,
    contents.map(([, each]) => each),
  );
  return position && contents[position - 1][0];
}
