import { Json } from '#extension/collection/Json';
import { priceBetween, sumTriples } from '../growth/costs';
import type { AttrList } from '../tables/attribute';
import { GuildSkillLO, GuildSkillResetLO } from '../tables/guild';

/** Types up to this one are junior skills. */
export const JUNIOR_MAX_TYPE = 8;

/** Levels by skill type, of one profession. */
export type SkillLevels = Readonly<Record<number, number>>;

type Catalogue = ReadonlyMap<number, ReadonlyMap<number, readonly GuildSkillLO[]>>;
let catalogue: { readonly rows: number; readonly skills: Catalogue } | undefined;

/** The rows of each skill by level, of each profession by type. */
export function guildSkills(): Catalogue {
  const rows = GuildSkillLO.store.getValues();
  if (catalogue?.rows === rows.length) return catalogue.skills;
  const skills = new Map<number, Map<number, GuildSkillLO[]>>();
  for (const row of rows) {
    const types = skills.get(row.professionType) ?? new Map<number, GuildSkillLO[]>();
    skills.set(row.professionType, types);
    types.set(row.type, [...(types.get(row.type) ?? []), row]);
  }
  catalogue = { rows: rows.length, skills };
  return skills;
}

export const rowsOf = (profession: number, type: number): readonly GuildSkillLO[] =>
  guildSkills().get(profession)?.get(type) ?? [];

/** The next level; none after the last one. */
export const nextRow = (profession: number, type: number, levels: SkillLevels): GuildSkillLO | undefined =>
  rowsOf(profession, type)[levels[type] ?? 0];

/** Whether the skills are there that it needs first. */
export const isReachable = (row: GuildSkillLO, levels: SkillLevels): boolean =>
  (Json.parseOnce(row.condition) ?? []).every(([type, level]) => (levels[type] ?? 0) >= level);

export const priceOfSkill = (profession: number, type: number, from: number, to: number) =>
  priceBetween(from, to, (level) => rowsOf(profession, type)[level]?.costs?.triples ?? []);

/** What the skills of a profession have cost, and give back. */
export const spentOn = (profession: number, levels: SkillLevels) =>
  sumTriples(...Object.entries(levels).map(([type, level]) => priceOfSkill(profession, Number(type), 0, level)));

/** What the skills of a profession add to its heroes: each row has all that its level brings. */
export const gainOfSkills = (profession: number, levels: SkillLevels): readonly AttrList[] =>
  Object.entries(levels).map(
    ([type, level]) => Json.parseOnce(rowsOf(profession, Number(type))[level - 1]?.attrAdd) ?? [],
  );

/** The price of the next reset; after the last row it stays. */
export const resetRow = (resets: number): GuildSkillResetLO | undefined =>
  GuildSkillResetLO.get(Math.min(resets + 1, GuildSkillResetLO.store.length));
