import { tableRows } from '#config/AssetWriter';
import { TEAM_ATTRIBUTE_OFFSET } from '#config/growth/attributes';
import {
  MagicalLO,
  MagicalPoolLO,
  MagicalPositionAttrLO,
  MagicalUpgradeLO,
  MagicalUpstarLO,
} from '#config/tables/magical';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { mainAndSecondAttribute, TREASURES, treasureCode } from '../gear';
import { ENGRAVED_SKILLS, treasureSkillIds } from '../gearSkills';
import { numbersUpTo } from '../growth';

const MAX_TREASURE_LEVEL = 60;
const STARS = 5;
/** Number of other treasures that each star of a treasure's position costs, from the first star to the last. */
const STAR_COSTS = [1, 1, 2, 2, 3];

/** Experience that a treasure gives when it is used to upgrade another one, by quality. */
const FOOD_VALUES = [0, 0, 0, 100, 250, 600, 1500, 4000];

/** Possible effects of a treasure's positions: first the attributes, then the skills. */
const POSITION_EFFECTS: readonly ((stars: number) => {
  skill: number;
  attr: readonly (readonly [Attr, number])[] | '';
})[] = [
  ...(
    [
      [Attr.AtkShare, 100],
      [Attr.LifeShare, 100],
      [Attr.DefenceShare, 150],
      [Attr.Crit, 60],
      [Attr.FreeHurt, 50],
      [Attr.SkillHurt, 100],
    ] as const
  ).map(([attr, value]) => (stars: number) => ({ skill: 0, attr: [[attr, value * stars]] as const })),
  ...treasureSkillIds.map((skillIdAt) => (stars: number) => ({ skill: skillIdAt(stars), attr: '' as const })),
];

/** Returns a treasure's five positions. The last one holds a skill. */
const positionsOf = (treasure: number) => [
  ...[0, 1, 2, 3].map((i) => 1 + ((treasure + i) % 6)),
  7 + (treasure % treasureSkillIds.length),
];

/** Random attributes of treasures: [lowest quality, attribute, minimum, maximum]. */
const RANDOM_ATTRIBUTES = [
  [3, Attr.AtkShare, 100, 400],
  [3, Attr.LifeShare, 100, 400],
  [3, Attr.DefenceShare, 150, 600],
  [3, Attr.Crit, 50, 300],
  [4, Attr.CritHurt, 200, 1000],
  [4, Attr.Parry, 50, 300],
  [5, Attr.SockBlood, 50, 250],
  [5, Attr.Hurt, 50, 300],
  [6, Attr.FreeHurt, 50, 300],
] as const;
/** Ids of the effects that engraving adds. Treasures of quality 7 can also get the last two at random. */
export const [STAR_ENTRY, SUN_ENTRY, DRAGON_ENTRY] = [101, 102, 103];

export default [
  tableRows(
    MagicalLO,
    TREASURES.map(({ icon, name, color, desc }, i) => ({
      code: treasureCode(i),
      name,
      desc,
      icon,
      color,
      starPoint: color,
      exp: FOOD_VALUES[color],
      positions: positionsOf(i),
    })),
  ),
  tableRows(
    MagicalUpgradeLO,
    TREASURES.flatMap(({ color, attr }, i) =>
      numbersUpTo(MAX_TREASURE_LEVEL).map((level) => ({
        code: treasureCode(i),
        level,
        exp: level < MAX_TREASURE_LEVEL ? 100 * level : 0,
        attr: [
          ...mainAndSecondAttribute(attr, 20 * color * (level + 24)),
          // The best treasures strengthen the whole team.
          ...(color >= 6 ? [[TEAM_ATTRIBUTE_OFFSET + Attr.Hurt, 2 * color * (level + 24)] as const] : []),
        ],
      })),
    ),
  ),
  tableRows(
    MagicalUpstarLO,
    numbersUpTo(STARS).flatMap((pos) => STAR_COSTS.map((entityCost, i) => ({ pos, level: i + 1, entityCost }))),
  ),
  tableRows(
    MagicalPositionAttrLO,
    POSITION_EFFECTS.flatMap((effectAt, i) =>
      numbersUpTo(STARS).map((level) => ({ id: i + 1, level, ...effectAt(level) })),
    ),
  ),
  tableRows(MagicalPoolLO, [
    ...RANDOM_ATTRIBUTES.map(([color, type, min, max], i) => ({ id: i + 1, color, type, min, max, skill: 0 })),
    { id: STAR_ENTRY, color: 0, type: Attr.Crit, min: 800, max: 800, skill: 0 },
    { id: SUN_ENTRY, color: 7, type: 0, min: 0, max: 0, skill: ENGRAVED_SKILLS[0].id },
    { id: DRAGON_ENTRY, color: 7, type: 0, min: 0, max: 0, skill: ENGRAVED_SKILLS[1].id },
  ]),
];
