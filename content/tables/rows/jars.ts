import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { JarContent, Treasure } from '#rules/activities/jars';
import { activityRows } from '../activityRows';
import { type Drawn, foodPrizes, good, oddsOf, POT_HOURS_PER_WEEK, rulesOf } from '../boards';
import { diamonds, food, item } from '../items';

const CODE = Code.NanGuaDeng;

const AN_HOUR = 3;
/** Jars that are broken in an average week: 22 floors with 18 jars each. */
const JARS_PER_WEEK = AN_HOUR * POT_HOURS_PER_WEEK;
/** A limit that players don't reach in a week. */
const UNLIMITED = 99;

type Wish = readonly [reward: EntityTriple, most: number];

/**
 * Treasures of the three kinds of floors, which take turns, so a week has seven floors of each kind. When all other
 * treasures are taken, only food is left, in seconds of the pot's income.
 */
const TREASURES: readonly (readonly Wish[])[] = [
  [
    [diamonds(6), 3],
    [item('runeBag'), 3],
    [item('lantern', 2), 2],
    [food(600), UNLIMITED],
  ],
  [
    [item('steak', 2), 3],
    [item('runeBag'), 4],
    [item('lantern', 3), 2],
    [food(900), UNLIMITED],
  ],
  [
    [item('redShard', 3), 3],
    [item('steak'), 3],
    [item('roseFrame'), 1],
    [food(1200), UNLIMITED],
  ],
];

const GOODS = [good('diamonds', 1, 0.6), good('runeBag', 1, 0.2), good('steak', 1, 0.2)];
const FINDS: readonly Drawn[] = [...GOODS, ...foodPrizes(JARS_PER_WEEK, GOODS, [8, 15, 40])];

const SPECIALS: readonly Drawn[] = [
  { prize: item('lantern', 3), weight: 2 },
  { prize: item('dragonTorch'), weight: 1 },
];

/** The codes of treasures differ from those of all other finds, so only the treasure's jar can contain them. */
const treasures = (kind: number): Treasure[] =>
  TREASURES[kind - 1].map(([reward, most], i) => [100 * kind + i + 1, reward, most]);
const finds = (from: number, drawn: readonly Drawn[]): JarContent[] =>
  drawn.map(({ prize, weight }, i) => [from + i, Math.round(1000 * weight), prize]);

export default [
  tableRows(ActivityRowsLO, [
    activityRows(CODE, undefined, {
      content: [
        ...([treasures(1), treasures(2), treasures(3)] as const),
        ...([finds(1, FINDS), finds(900, SPECIALS)] as const),
        ...([[0, 0, 1], [item('mallet')]] as const),
      ],
      tokens: [item('mallet', AN_HOUR)],
    }),
  ]),
  tableRows(ModuleHelpLO, [
    rulesOf(CODE, [
      '1. 每敲开一个罐子消耗1把锤子，活动期间挂机每小时获得3把。',
      '2. 每层36个罐子里藏着1件终极宝物，每个罐子的机会相同；找到后即可进入下一层。',
      '3. 终极宝物由你来定，每件的数量有限；没有选择时，会放入第一件还有剩余的。',
      '4. 狼人秘境的每一层还藏着1份特殊奖励。',
      '5. 活动结束后，剩余的锤子会换成狗粮。',
      '其他罐子的获得概率：',
      ...oddsOf(FINDS),
      '特殊奖励的获得概率：',
      ...oddsOf(SPECIALS),
    ]),
  ]),
];
