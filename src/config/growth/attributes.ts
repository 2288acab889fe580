import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import type { AttrList } from '../tables/attribute';

/** Values by attribute type. */
export type Attributes = Partial<Record<Attr, number>>;

/** As many types are points; the types after them are shares of these points, in the same order. */
const POINTS = Attr.Anger;
const POINT_TYPES = [Attr.Atk, Attr.Life, Attr.Defence, Attr.Speed, Attr.Anger] as const;

/** From here on an attribute is for the whole team: each of its heroes has it as its own. */
export const TEAM_ATTRIBUTES = 1000;

/** Adds a list of a table to what a hero has, as many times as it counts. */
export function addAttributes(sum: Attributes, list: AttrList | undefined, times = 1): Attributes {
  for (const [type, value] of list ?? []) {
    const own: Attr = type % TEAM_ATTRIBUTES;
    sum[own] = (sum[own] ?? 0) + value * times;
  }
  return sum;
}

const withShare = (points: number, type: Attr, sum: Attributes): number =>
  (points * (10_000 + (sum[(type + POINTS) as Attr] ?? 0))) / 10_000;

/** What a sum from tables comes to in a fight: whole points, with all shares of them, and fractions. */
export function inBattle(sum: Attributes): Attributes {
  const values: Attributes = {};
  for (const [key, value] of Object.entries(sum)) {
    const type = Number(key) as Attr;
    if (type <= POINTS) values[type] = withShare(value / 100, type, sum);
    else if (type > 2 * POINTS) values[type] = value / 10_000;
  }
  return values;
}

/** What changes with an attribute: a share changes its points. */
export const baseOf = (type: Attr): Attr => (type > POINTS && type <= 2 * POINTS ? type - POINTS : type);

/** An attribute of a fight after changes in the form of tables; a share counts from the start. */
export function changed(type: Attr, start: number, changes: Attributes): number {
  const more = changes[type] ?? 0;
  return type <= POINTS ? withShare(start, type, changes) + more / 100 : start + more / 10_000;
}

/** What a sum comes to as the player reads it: points with their shares, in the form of tables. */
export function onSheet(sum: Attributes): Attributes {
  const sheet = { ...sum };
  for (const type of POINT_TYPES) if (sum[type]) sheet[type] = Math.round(withShare(sum[type], type, sum));
  return sheet;
}

/** The sum behind a sheet. */
export function sumOf(sheet: Attributes): Attributes {
  const sum = { ...sheet };
  for (const type of POINT_TYPES) sum[type] = (10_000 * (sheet[type] ?? 0)) / withShare(10_000, type, sheet);
  return sum;
}

/** What a sum becomes when one of the sums in it turns into another. */
export function exchange(sum: Attributes, before: Attributes, after: Attributes): Attributes {
  const result = { ...sum };
  for (const key of Object.keys({ ...before, ...after })) {
    const type: Attr = Number(key);
    result[type] = (result[type] ?? 0) + (after[type] ?? 0) - (before[type] ?? 0);
  }
  return result;
}

/** The same for a sheet. */
export const sheetAfter = (sheet: Attributes, before: Attributes, after: Attributes): Attributes =>
  onSheet(exchange(sumOf(sheet), before, after));

/** What a point of these counts for in a hero's strength; a share of anything else, for a fifth of it all. */
export const WEIGHTS: Attributes = { [Attr.Atk]: 1, [Attr.Life]: 0.21, [Attr.Defence]: 0.76 };
const SHARE_WEIGHT = 0.2;
/** A full head of anger is a great skill at once, and a skill beside its own a good quarter more of everything. */
const FULL_ANGER = 100;
const SKILL_SHARE = 0.3;

/** 战力: one number for all that a hero has. `skills` are those beside its own. */
export function strengthOf(sum: Attributes, skills: readonly number[] = []): number {
  let points = 0;
  let shares = SKILL_SHARE * skills.length + (sum[Attr.Anger] ?? 0) / 100 / FULL_ANGER;
  for (const [key, value] of Object.entries(inBattle(sum))) {
    const type = Number(key) as Attr;
    if (type <= POINTS) points += value * (WEIGHTS[type] ?? 0);
    else shares += value;
  }
  return Math.floor(points * (1 + SHARE_WEIGHT * shares));
}
