import { Json } from '#extension/collection/Json';
import { HeroAwakeLO, HeroLO } from '../tables/hero';
import type { UpgradedHero } from './HeroUtils';
import { createRowFinder } from './rows';

/**
 * Columns of the hero table that contain the skills, by slot. Awakening level n replaces the skill of slot n with a
 * stronger one.
 */
export const SKILL_SLOTS = ['normalSkill', 'actSkill', 'posSkill1', 'posSkill2', 'posSkill3'] as const;

export interface HeroSkillState {
  readonly slot: number;
  readonly code: number;
  /** Rank that unlocks the skill. */
  readonly rank: number;
  readonly isOpen: boolean;
  readonly isAwake: boolean;
}

export const MAX_AWAKE_LEVEL = SKILL_SLOTS.length - 1;

/** Returns the row with the cost and effect of a hero's awakening level. */
export const awakeningRowOf = createRowFinder(HeroAwakeLO.store, 'subType', 'awakeLevel');

/** Returns the awakened skill of a slot, or 0 if there is none. */
export function getAwakenedSkill(subType: number, slot: number): number {
  const column = SKILL_SLOTS[slot];
  return (column && column !== 'normalSkill' && awakeningRowOf(subType, slot)?.[column]) || 0;
}

/** Returns all skills of a hero, including locked ones. */
export function skillsOf({ code = 0, sectionLevel = 0, awakeLevel = 0 }: UpgradedHero): HeroSkillState[] {
  const row = HeroLO.get(code);
  if (!row) return [];
  const ranks = Json.parseOnce(row.skillUnlock) ?? [];
  return SKILL_SLOTS.map((column, slot) => {
    const awakened = slot > 0 && slot <= awakeLevel ? getAwakenedSkill(row.subType, slot) : 0;
    const rank = ranks[slot] ?? 0;
    return { slot, code: awakened || row[column], rank, isOpen: rank <= sectionLevel, isAwake: awakened > 0 };
  });
}

/** Returns the skill that the hero unlocked with its current rank. */
export const getHeroActiveSkillBySecLevel = (hero: UpgradedHero): HeroSkillState | undefined =>
  skillsOf(hero).find(({ rank }) => rank > 0 && rank === hero.sectionLevel);
