import type { AttrList } from '#config/tables/attribute';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';

/** Values by attribute type. */
export type Attributes = Partial<Record<Attr, number>>;

/** As many types are points; the types after them are shares of these points, in the same order. */
const POINTS = Attr.Anger;

/** Adds a list of a table, as many times as it counts. */
export function addAttributes(sum: Attributes, list: AttrList | undefined, times = 1): Attributes {
  for (const [type, value] of list ?? []) sum[type] = (sum[type] ?? 0) + value * times;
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
