import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { TOYS } from './gear';
import { numbersUpTo } from './growth';

/** A skill that comes with gear. It raises attributes permanently. */
export interface GearSkill {
  id: number;
  name: string;
  icon: string;
  /** Text before the description of the effect. */
  words?: string;
  attr: readonly (readonly [attr: Attr, value: number])[];
}

const ROMAN_NUMERALS = ['', 'Ⅰ', 'Ⅱ', 'Ⅲ', 'Ⅳ', 'Ⅴ'];

/** Skills that a hero gets for wearing four runes of one colour. They improve with the level of the runes. */
const RUNE_SUIT_SKILLS = [
  ['咬住不放', 'bite', Attr.CritHurt, 500],
  ['越吃越勇', 'heal', Attr.LifeShare, 200],
  ['固若金汤', 'guard', Attr.DefenceShare, 300],
] as const;
export const runeSuitSkillId = (type: number, level: number) => 6000 + type * 10 + level;

/** Level of a toy's skill. It rises with the second and the fourth star. */
const toySkillLevel = (star: number) => Math.floor(star / 2) + 1;
export const toySkillId = (toy: number, star: number) =>
  TOYS[toy].exclusiveSkill ? 6100 + toy * 10 + toySkillLevel(star) : 0;

/** Skills that a relic can have. They improve with the relic's stars. */
const RELIC_SKILLS = [
  ['王者之气', 'swords', Attr.Hurt, 150],
  ['不动如山', 'guard', Attr.FreeHurt, 100],
  ['饮血', 'bite', Attr.SockBlood, 150],
] as const;
const relicSkillId = (skillIndex: number, level: number) => 6300 + skillIndex * 10 + level;
export const relicSkillIds = RELIC_SKILLS.map((_, i) => (level: number) => relicSkillId(i, level));

/** Skills that players engrave on relics with rare items. With great luck, a relic already has one. */
export const ENGRAVED_SKILLS: readonly GearSkill[] = [
  {
    id: 6401,
    name: '曜日之怒',
    icon: 'comet',
    attr: [
      [Attr.CritHurt, 1500],
      [Attr.Crit, 300],
    ],
  },
  {
    id: 6402,
    name: '龙魂护体',
    icon: 'wings',
    attr: [
      [Attr.FreeHurt, 400],
      [Attr.LifeShare, 600],
    ],
  },
];

export const GEAR_SKILLS: readonly GearSkill[] = [
  ...RUNE_SUIT_SKILLS.flatMap(([name, icon, attr, value], i) =>
    numbersUpTo(5).map((level) => ({
      id: runeSuitSkillId(i + 1, level),
      name: `${name}${ROMAN_NUMERALS[level]}`,
      icon,
      attr: [[attr, value * level] as const],
    })),
  ),
  ...TOYS.flatMap(({ exclusiveSkill, color }, toy) =>
    exclusiveSkill
      ? numbersUpTo(3).map((rank) => ({
          id: 6100 + toy * 10 + rank,
          name: `${exclusiveSkill[0]}${ROMAN_NUMERALS[rank]}`,
          icon: exclusiveSkill[1],
          words: exclusiveSkill[3],
          attr: [[exclusiveSkill[2], 60 * color * rank] as const],
        }))
      : [],
  ),
  ...RELIC_SKILLS.flatMap(([name, icon, attr, value], i) =>
    numbersUpTo(5).map((level) => ({
      id: relicSkillId(i, level),
      name: `${name}${ROMAN_NUMERALS[level]}`,
      icon,
      attr: [[attr, value * level] as const],
    })),
  ),
  ...ENGRAVED_SKILLS,
];
