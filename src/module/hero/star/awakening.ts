import { HeroUtils, type UpgradedHero } from '#config/growth/HeroUtils';
import { awakeningRowOf, getAwakenedSkill, MAX_AWAKE_LEVEL, SKILL_SLOTS } from '#config/growth/heroSkills';
import type { EntityTriple } from '#config/schema/entities';
import type { AttrList } from '#config/tables/attribute';
import { HeroLO } from '#config/tables/hero';
import { Json } from '#extension/collection/Json';

/** Requirements and effects of one awakening of a hero. */
export interface Awakening {
  readonly level: number;
  /** Number of stars that the hero needs for this awakening. */
  readonly stars: number;
  readonly cost: readonly EntityTriple[];
  /** Increase of the hero's attributes, compared with the previous awakening. */
  readonly attributeGains: AttrList;
  readonly skillBefore: number;
  readonly skillAfter: number;
}

/** Returns awakening number `level` of a hero; undefined if the hero has no such awakening. */
export function findAwakening(code: number | undefined, level: number): Awakening | undefined {
  const hero = HeroLO.get(code ?? 0);
  const row = hero && awakeningRowOf(hero.subType, level);
  if (!hero || !row) return undefined;
  const before = new Map(Json.parse(awakeningRowOf(hero.subType, level - 1)?.attr) ?? []);
  return {
    level,
    stars: HeroUtils.getStarsToAwake(level) ?? 0,
    cost: Json.parse(row.cost) ?? [],
    attributeGains: (Json.parse(row.attr) ?? []).map(([type, value]) => [type, value - (before.get(type) ?? 0)]),
    skillBefore: hero[SKILL_SLOTS[level]],
    skillAfter: getAwakenedSkill(hero.subType, level),
  };
}

/** Returns the next awakening, or the last one if the hero has had all. */
export const getNextOrLastAwakening = ({ code, awakeLevel = 0 }: UpgradedHero): Awakening | undefined =>
  findAwakening(code, Math.min(awakeLevel + 1, MAX_AWAKE_LEVEL));
