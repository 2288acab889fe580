import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import type { AttrList } from '../tables/attribute';

/** Values by attribute type. */
export type Attributes = Partial<Record<Attr, number>>;

/**
 * Number of attribute types that are measured in points. The percentage that increases attribute type n has the type n
 * + `POINT_TYPE_COUNT`.
 */
const POINT_TYPE_COUNT = Attr.Anger;
const POINT_TYPES = [Attr.Atk, Attr.Life, Attr.Defence, Attr.Speed, Attr.Anger] as const;

/** Number that is added to an attribute type if the attribute applies to the whole team instead of a single hero. */
export const TEAM_ATTRIBUTE_OFFSET = 1000;

/** Adds each value of an attribute list, multiplied by `times`, to `sum`. */
export function addAttributes(sum: Attributes, list: AttrList | undefined, times = 1): Attributes {
  for (const [type, value] of list ?? []) {
    const typeWithoutOffset: Attr = type % TEAM_ATTRIBUTE_OFFSET;
    sum[typeWithoutOffset] = (sum[typeWithoutOffset] ?? 0) + value * times;
  }
  return sum;
}

const applyRatio = (points: number, type: Attr, sum: Attributes): number =>
  (points * (10_000 + (sum[(type + POINT_TYPE_COUNT) as Attr] ?? 0))) / 10_000;

/**
 * Converts attributes from the units of the tables into the values used in fights. Attributes in points are increased
 * by their percentages. All other percentages become fractions.
 */
export function toBattleAttributes(sum: Attributes): Attributes {
  const values: Attributes = {};
  for (const [key, value] of Object.entries(sum)) {
    const type = Number(key) as Attr;
    if (type <= POINT_TYPE_COUNT) values[type] = applyRatio(value / 100, type, sum);
    else if (type > 2 * POINT_TYPE_COUNT) values[type] = value / 10_000;
  }
  return values;
}

/** Returns the type of the attribute that a percentage increases. All other types are returned unchanged. */
export const pointsTypeOf = (type: Attr): Attr =>
  type > POINT_TYPE_COUNT && type <= 2 * POINT_TYPE_COUNT ? type - POINT_TYPE_COUNT : type;

/**
 * Returns the current value of a unit's attribute in a fight. `start` is the value at the start of the fight. `changes`
 * are the changes since then, in the units of the tables. Percentages apply to `start`.
 */
export function getChangedAttribute(type: Attr, start: number, changes: Attributes): number {
  const change = changes[type] ?? 0;
  return type <= POINT_TYPE_COUNT ? applyRatio(start, type, changes) + change / 100 : start + change / 10_000;
}

/**
 * Converts a sum of attributes into the values that the player sees, which already include the percentages. The units
 * are still those of the tables.
 */
export function toDisplayedAttributes(sum: Attributes): Attributes {
  const displayed = { ...sum };
  for (const type of POINT_TYPES) if (sum[type]) displayed[type] = Math.round(applyRatio(sum[type], type, sum));
  return displayed;
}

/** Converts displayed values back into a sum; the reverse of `toDisplayedAttributes`. */
export function fromDisplayedAttributes(displayed: Attributes): Attributes {
  const sum = { ...displayed };
  for (const type of POINT_TYPES) sum[type] = (10_000 * (displayed[type] ?? 0)) / applyRatio(10_000, type, displayed);
  return sum;
}

/** Returns `sum` without the attributes `before`, but with the attributes `after`. */
export function replaceAttributes(sum: Attributes, before: Attributes, after: Attributes): Attributes {
  const result = { ...sum };
  for (const key of Object.keys({ ...before, ...after })) {
    const type: Attr = Number(key);
    result[type] = (result[type] ?? 0) + (after[type] ?? 0) - (before[type] ?? 0);
  }
  return result;
}

/** Like `replaceAttributes`, but for displayed values. */
export const replaceDisplayedAttributes = (displayed: Attributes, before: Attributes, after: Attributes): Attributes =>
  toDisplayedAttributes(replaceAttributes(fromDisplayedAttributes(displayed), before, after));

/**
 * Strength that a hero gains from one point of each attribute. Attributes in percent aren't listed, because they
 * increase the whole strength.
 */
export const STRENGTH_WEIGHTS: Attributes = { [Attr.Atk]: 1, [Attr.Life]: 0.21, [Attr.Defence]: 0.76 };
/** Ratio by which an attribute of 100 % increases a hero's whole strength. */
const RATIO_WEIGHT = 0.2;
/**
 * Anger that a hero needs for an anger skill. When a hero's strength is calculated, it counts as an attribute of 100 %.
 */
const FULL_ANGER = 100;
/** Ratio that an additional skill adds to a hero's attributes in percent when the strength is calculated. */
const SKILL_RATIO = 0.3;

/** Returns the total strength of a hero. `skills` are additional skills, for example from gear. */
export function strengthOf(sum: Attributes, skills: readonly number[] = []): number {
  let points = 0;
  let ratios = SKILL_RATIO * skills.length + (sum[Attr.Anger] ?? 0) / 100 / FULL_ANGER;
  for (const [key, value] of Object.entries(toBattleAttributes(sum))) {
    const type = Number(key) as Attr;
    if (type <= POINT_TYPE_COUNT) points += value * (STRENGTH_WEIGHTS[type] ?? 0);
    else ratios += value;
  }
  return Math.floor(points * (1 + RATIO_WEIGHT * ratios));
}
