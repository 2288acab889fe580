import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { JarContent, Treasure } from '#rules/activities/jars';
import { activityRows } from '../activityRows';
import {
  createBoardPrize,
  createFoodPrizes,
  createHelpRow,
  describeOdds,
  POT_HOURS_PER_WEEK,
  type WeightedPrize,
} from '../boards';
import { diamonds, food, item } from '../items';

const ACTIVITY_CODE = Code.NanGuaDeng;

const MALLETS_PER_HOUR = 3;
/** Jars that are broken in an average week: 22 floors with 18 jars each. */
const JARS_PER_WEEK = MALLETS_PER_HOUR * POT_HOURS_PER_WEEK;
/** Limit for treasures without a real limit. Players never find this many in a week. */
const UNLIMITED = 99;

type LimitedTreasure = readonly [reward: EntityTriple, most: number];

/**
 * Treasures of the three kinds of floors: [treasure, maximum number]. The kinds of floors take turns, so a week has
 * seven floors of each kind. When all other treasures are taken, only food is left. The amount of food is in seconds of
 * idle income.
 */
const TREASURES_BY_FLOOR: readonly (readonly LimitedTreasure[])[] = [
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

const ITEM_PRIZES = [
  createBoardPrize('diamonds', 1, 0.6),
  createBoardPrize('runeBag', 1, 0.2),
  createBoardPrize('steak', 1, 0.2),
];
const JAR_PRIZES: readonly WeightedPrize[] = [
  ...ITEM_PRIZES,
  ...createFoodPrizes(JARS_PER_WEEK, ITEM_PRIZES, [8, 15, 40]),
];

const SPECIAL_JAR_PRIZES: readonly WeightedPrize[] = [
  { prize: item('lantern', 3), weight: 2 },
  { prize: item('dragonTorch'), weight: 1 },
];

/** Creates the treasures for one kind of floor. Each treasure gets a code that nothing else in the jars has. */
const toTreasures = (floorKind: number): Treasure[] =>
  TREASURES_BY_FLOOR[floorKind - 1].map(([reward, maxCount], i) => [100 * floorKind + i + 1, reward, maxCount]);
const toJarContents = (firstId: number, prizes: readonly WeightedPrize[]): JarContent[] =>
  prizes.map(({ prize, weight }, i) => [firstId + i, Math.round(1000 * weight), prize]);

export default [
  tableRows(ActivityRowsLO, [
    activityRows(ACTIVITY_CODE, undefined, {
      content: [
        ...([toTreasures(1), toTreasures(2), toTreasures(3)] as const),
        ...([toJarContents(1, JAR_PRIZES), toJarContents(900, SPECIAL_JAR_PRIZES)] as const),
        ...([[0, 0, 1], [item('mallet')]] as const),
      ],
      tokens: [item('mallet', MALLETS_PER_HOUR)],
    }),
  ]),
  tableRows(ModuleHelpLO, [
    createHelpRow(ACTIVITY_CODE, [
      '1. 每敲开一个罐子消耗1把锤子，活动期间挂机每小时获得3把。',
      '2. 每层36个罐子里藏着1件终极宝物，每个罐子的机会相同；找到后即可进入下一层。',
      '3. 终极宝物由你来定，每件的数量有限；没有选择时，会放入第一件还有剩余的。',
      '4. 狼人秘境的每一层还藏着1份特殊奖励。',
      '5. 活动结束后，剩余的锤子会换成狗粮。',
      '其他罐子的获得概率：',
      ...describeOdds(JAR_PRIZES),
      '特殊奖励的获得概率：',
      ...describeOdds(SPECIAL_JAR_PRIZES),
    ]),
  ]),
];
