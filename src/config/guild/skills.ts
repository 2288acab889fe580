import { Json } from '#extension/collection/Json';
import { getPriceBetween, sumTriples } from '../growth/costs';
import type { AttrList } from '../tables/attribute';
import { GuildSkillLO, GuildSkillResetLO } from '../tables/guild';

/** Types up to this one are junior skills. */
export const MAX_JUNIOR_TYPE = 8;

/** Skill levels of one profession, by skill type. */
export type SkillLevels = Readonly<Record<number, number>>;

type SkillCatalogue = ReadonlyMap<number, ReadonlyMap<number, readonly GuildSkillLO[]>>;
let cachedSkills: { readonly rows: number; readonly skills: SkillCatalogue } | undefined;

/** Rows of all skills: by profession, then by skill type, in order of level. */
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

/** Whether the skills that this one requires have been learned. */
export const hasRequiredSkills = (row: GuildSkillLO, levels: SkillLevels): boolean =>
  (Json.parseOnce(row.condition) ?? []).every(([type, level]) => (levels[type] ?? 0) >= level);

export const priceOfSkill = (profession: number, type: number, from: number, to: number) =>
  getPriceBetween(from, to, (level) => skillRowsOf(profession, type)[level]?.costs?.triples ?? []);

/** Total cost of a profession's skills. A reset pays it back. */
export const getTotalSkillCost = (profession: number, levels: SkillLevels) =>
  sumTriples(...Object.entries(levels).map(([type, level]) => priceOfSkill(profession, Number(type), 0, level)));

/** Attributes that a profession's skills add to its heroes. A row holds the total of its level, not the increase. */
export const getSkillAttributes = (profession: number, levels: SkillLevels): readonly AttrList[] =>
  Object.entries(levels).map(
    ([type, level]) => Json.parseOnce(skillRowsOf(profession, Number(type))[level - 1]?.attrAdd) ?? [],
  );

/** Returns the row with the price of the next reset. After the last row, the price stays the same. */
export const getNextResetRow = (resets: number): GuildSkillResetLO | undefined =>
  GuildSkillResetLO.get(Math.min(resets + 1, GuildSkillResetLO.store.length));
