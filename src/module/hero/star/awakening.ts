import { HeroUtils, type RaisedHero } from '#config/growth/HeroUtils';
import { awakenedSkill, awakeningOf, SKILL_SLOTS, TOP_AWAKENING } from '#config/growth/heroSkills';
import type { EntityTriple } from '#config/schema/entities';
import type { AttrList } from '#config/tables/attribute';
import { HeroLO } from '#config/tables/hero';
import { Json } from '#extension/collection/Json';

/** What one awakening of a hero asks for, and what it brings. */
export interface Awakening {
  readonly level: number;
  /** As many must the hero have. */
  readonly stars: number;
  readonly cost: readonly EntityTriple[];
  /** What it adds to the awakening before. */
  readonly gains: AttrList;
  readonly skillBefore: number;
  readonly skillAfter: number;
}

/** Nothing for a level that the hero doesn't awake to. */
export function findAwakening(code: number | undefined, level: number): Awakening | undefined {
  const hero = HeroLO.get(code ?? 0);
  const row = hero && awakeningOf(hero.subType, level);
  if (!hero || !row) return undefined;
  const before = new Map(Json.parse(awakeningOf(hero.subType, level - 1)?.attr) ?? []);
  return {
    level,
    stars: HeroUtils.starsToAwake(level) ?? 0,
    cost: Json.parse(row.cost) ?? [],
    gains: (Json.parse(row.attr) ?? []).map(([type, value]) => [type, value - (before.get(type) ?? 0)]),
    skillBefore: hero[SKILL_SLOTS[level]],
    skillAfter: awakenedSkill(hero.subType, level),
  };
}

/** The next one, or the last when the hero is wide awake. */
export const comingAwakening = ({ code, awakeLevel = 0 }: RaisedHero): Awakening | undefined =>
  findAwakening(code, Math.min(awakeLevel + 1, TOP_AWAKENING));
