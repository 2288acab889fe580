import { Json } from '#extension/collection/Json';
import { getPriceBetween, sumTriples } from '../growth/costs';
import type { AttrList } from '../tables/attribute';
import { GuildSkillLO, GuildSkillResetLO } from '../tables/guild';

/** Highest type number of the junior guild skills. */
export const MAX_JUNIOR_TYPE = 8;

/** Skill levels of one profession, by skill type. */
export type SkillLevels = Readonly<Record<number, number>>;

type SkillCatalogue = ReadonlyMap<number, ReadonlyMap<number, readonly GuildSkillLO[]>>;
let cachedSkills: { readonly rows: number; readonly skills: SkillCatalogue } | undefined;

/**
 * Returns the rows of all guild skills, grouped by profession and then by skill type. Each group is in order of level.
 */
export function getGuildSkills(): SkillCatalogue {
  const rows = GuildSkillLO.store.getValues();
  if (cachedSkills?.rows === rows.length) return cachedSkills.skills;
  const skills = new Map<number, Map<number, GuildSkillLO[]>>();
  for (const row of rows) {
    const types = skills.get(row.professionType) ?? new Map<number, GuildSkillLO[]>();
    skills.set(row.professionType, types);
    types.set(row.type, [...(types.get(row.type) ?? []), row]);
  }
  cachedSkills = { rows: rows.length, skills };
  return skills;
}

export const skillRowsOf = (profession: number, type: number): readonly GuildSkillLO[] =>
  getGuildSkills().get(profession)?.get(type) ?? [];

/** Returns the row of the next level; undefined at the maximum level. */
export const getNextSkillRow = (profession: number, type: number, levels: SkillLevels): GuildSkillLO | undefined =>
  skillRowsOf(profession, type)[levels[type] ?? 0];

/** Whether the player has learned all skills that a guild skill requires. */
export const hasRequiredSkills = (row: GuildSkillLO, levels: SkillLevels): boolean =>
  (Json.parseOnce(row.condition) ?? []).every(([type, level]) => (levels[type] ?? 0) >= level);

export const priceOfSkill = (profession: number, type: number, from: number, to: number) =>
  getPriceBetween(from, to, (level) => skillRowsOf(profession, type)[level]?.costs?.triples ?? []);

/**
 * Returns the total cost of a profession's learned skills. The player gets this cost back when the skills are reset.
 */
export const getTotalSkillCost = (profession: number, levels: SkillLevels) =>
  sumTriples(...Object.entries(levels).map(([type, level]) => priceOfSkill(profession, Number(type), 0, level)));

/**
 * Returns the attributes that a profession's skills add to the heroes of this profession. Each table row contains the
 * total for its level, not the increase from the level before.
 */
export const getSkillAttributes = (profession: number, levels: SkillLevels): readonly AttrList[] =>
  Object.entries(levels).map(
    ([type, level]) => Json.parseOnce(skillRowsOf(profession, Number(type))[level - 1]?.attrAdd) ?? [],
  );

/** Returns the row with the price of the next skill reset. If there are no more rows, the last row applies. */
export const getNextResetRow = (resets: number): GuildSkillResetLO | undefined =>
  GuildSkillResetLO.get(Math.min(resets + 1, GuildSkillResetLO.store.length));
