import { type EntityRecord, type EntityTriple, toRecord } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { Act340CanType } from '#rules/activities/jars';
import type { ContentOf } from '#rules/activities/types';

type Content = ContentOf<Code.NanGuaDeng>;

export const FLOOR_NAMES: Readonly<Record<Act340CanType, string>> = {
  [Act340CanType.LOW]: '诡秘之地',
  [Act340CanType.MID]: '幽灵秘境',
  [Act340CanType.HIGH]: '狼人秘境',
};

/** So many of a treasure are as many as one likes. */
export const COUNTED = 99;

export const isTreasure = ([low, mid, high]: Content, code: number): boolean =>
  [low, mid, high].some((treasures) => treasures.some(([each]) => each === code));

export const isSpecial = (content: Content, code: number): boolean => content[4].some(([each]) => each === code);

/** What a blow takes. */
export const costOf = ([, , , , , , [[type, code, num = 1]]]: Content): EntityTriple => [type, code, num];

/** What lay in a jar, by the code under which it was found. */
export function foundWith(content: Content, code: number): EntityRecord | undefined {
  const [low, mid, high, finds, specials] = content;
  const treasure = [...low, ...mid, ...high].find(([each]) => each === code);
  const find = [...finds, ...specials].find(([each]) => each === code);
  const reward = treasure?.[1] ?? find?.[2];
  return reward && toRecord(reward);
}
