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
import { mainAndSecondAttribute, RELICS, relicCode } from '../gear';
import { ENGRAVED_SKILLS, relicSkillIds } from '../gearSkills';
import { numbersUpTo } from '../growth';

const MAX_RELIC_LEVEL = 60;
const STARS = 5;
/** Number of other relics that each star of a relic's position costs, from the first star to the last. */
const STAR_COSTS = [1, 1, 2, 2, 3];

/** Experience that a relic gives when it is used to upgrade another one, by quality. */
const FOOD_VALUES = [0, 0, 0, 100, 250, 600, 1500, 4000];

/** Possible effects of a relic's positions: first the attributes, then the skills. */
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
  ...relicSkillIds.map((skillIdAt) => (stars: number) => ({ skill: skillIdAt(stars), attr: '' as const })),
];

/** Returns a relic's five positions. The last one holds a skill. */
const positionsOf = (relic: number) => [
  ...[0, 1, 2, 3].map((i) => 1 + ((relic + i) % 6)),
  7 + (relic % relicSkillIds.length),
];

/** Random attributes of relics: [lowest quality, attribute, minimum, maximum]. */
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
/** Ids of the effects that engraving adds. Relics of quality 7 can also get the last two at random. */
export const [STAR_ENTRY, SUN_ENTRY, DRAGON_ENTRY] = [101, 102, 103];

export default [
  tableRows(
    MagicalLO,
    RELICS.map(({ icon, name, color, desc }, i) => ({
      code: relicCode(i),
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
    RELICS.flatMap(({ color, attr }, i) =>
      numbersUpTo(MAX_RELIC_LEVEL).map((level) => ({
        code: relicCode(i),
        level,
        exp: level < MAX_RELIC_LEVEL ? 100 * level : 0,
        attr: [
          ...mainAndSecondAttribute(attr, 20 * color * (level + 24)),
          // The best relics strengthen the whole team.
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
