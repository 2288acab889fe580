import { Json } from '#extension/collection/Json';
import { HeroAwakeLO, HeroLO } from '../tables/hero';
import type { RaisedHero } from './HeroUtils';
import { findRow } from './rows';

/** Where a hero's row holds its skills. Awakening level n turns the skill of slot n into a stronger one. */
export const SKILL_SLOTS = ['normalSkill', 'actSkill', 'posSkill1', 'posSkill2', 'posSkill3'] as const;

export interface LearntSkill {
  readonly slot: number;
  readonly code: number;
  /** The rank that opens it. */
  readonly rank: number;
  readonly isOpen: boolean;
  readonly isAwake: boolean;
}

export const TOP_AWAKENING = SKILL_SLOTS.length - 1;

/** What a hero's awakening of that level costs and brings. */
export const awakeningOf = findRow(HeroAwakeLO.store, 'subType', 'awakeLevel');

/** The skill of a slot after its awakening. */
export function awakenedSkill(subType: number, slot: number): number {
  const column = SKILL_SLOTS[slot];
  return (column && column !== 'normalSkill' && awakeningOf(subType, slot)?.[column]) || 0;
}

/** All skills of a hero, those that it has yet to learn among them. */
export function skillsOf({ code = 0, sectionLevel = 0, awakeLevel = 0 }: RaisedHero): LearntSkill[] {
  const row = HeroLO.get(code);
  if (!row) return [];
  const ranks = Json.parseOnce(row.skillUnlock) ?? [];
  return SKILL_SLOTS.map((column, slot) => {
    const awakened = slot > 0 && slot <= awakeLevel ? awakenedSkill(row.subType, slot) : 0;
    const rank = ranks[slot] ?? 0;
    return { slot, code: awakened || row[column], rank, isOpen: rank <= sectionLevel, isAwake: awakened > 0 };
  });
}

/** The skill that a hero learnt with its present rank. */
export const getHeroActiveSkillBySecLevel = (hero: RaisedHero): LearntSkill | undefined =>
  skillsOf(hero).find(({ rank }) => rank > 0 && rank === hero.sectionLevel);
