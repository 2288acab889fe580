/** Maximum number of heroes in a formation. */
export const FORMATION_SIZE = 5;
/** Number of teams besides the main team. */
export const EXTRA_TEAM_COUNT = 5;

/** Roman numeral of each rune level. */
export const HERO_RUNE_LEVEL: Readonly<Record<number, string>> = { 1: 'Ⅰ', 2: 'Ⅱ', 3: 'Ⅲ', 4: 'Ⅳ', 5: 'Ⅴ' };

export const NUM_TO_ROMAN_NUM: Readonly<Record<number, string>> = ['0', 'Ⅰ', 'Ⅱ', 'Ⅲ'];

/** Column of a hero's row that holds the skill of each slot. */
export const SKILL_CODE = {
  0: 'normalSkill',
  1: 'actSkill',
  2: 'posSkill1',
  3: 'posSkill2',
  4: 'posSkill3',
  5: 'posSkill4',
} as const;

export const HEROTHING_ATTR_STYLE = [0xf2d356, 0xfffae4, 0xff0c3a, 0x1ae24a, 0x919191, 0xf2d356].map((color) => ({
  size: 21,
  color,
}));

export const HERO_TIER_IMG_TAG = [
  'resources/ui/common/hero_ar/common_img_chuanshuo',
  'resources/ui/common/hero_ar/common_img_jingying',
  'resources/ui/common/hero_ar/common_img_xiyou',
] as const;
