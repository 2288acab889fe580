/** Maximum number of heroes in a formation. */
export const FORMATION_SIZE = 5;
/** Number of teams besides the main team. */
export const EXTRA_TEAM_COUNT = 5;

/** Roman numeral of each rune level. */
export const HERO_RUNE_LEVEL: Readonly<Record<number, string>> = { 1: 'Ⅰ', 2: 'Ⅱ', 3: 'Ⅲ', 4: 'Ⅳ', 5: 'Ⅴ' };

/** Column of a hero's row that holds the skill of each slot. */
export const SKILL_CODE = {
  0: 'normalSkill',
  1: 'actSkill',
  2: 'posSkill1',
  3: 'posSkill2',
  4: 'posSkill3',
  5: 'posSkill4',
} as const;
