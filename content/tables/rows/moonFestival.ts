import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { HOUR, MINUTE } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Tool } from '#rules/activities/moonTree';
import { activityRows } from '../activityRows';
import {
  type BoardItem,
  createBoardPrize,
  createFoodPrizes,
  createHelpRow,
  describeOdds,
  weeklyPayPerBoard,
} from '../boards';
import { payToEntities } from '../budget';
import { diamonds, food, ITEM_DEFINITIONS, type ItemName, item } from '../items';

/** Kinds of cakes: [name, points for a cake, percentage of all cakes]. */
const CAKE_KINDS: readonly (readonly [name: ItemName, points: number, weight: number])[] = [
  ['moonCake', 1, 60],
  ['beanCake', 2, 30],
  ['yolkCake', 3, 10],
];

const TOOLS: readonly Omit<Tool, 'id'>[] = [
  { tip: '小乳牙', cd: 30 * MINUTE, icon: 'tooth', color: 2, desc: '谁都是从咬开始的' },
  { tip: '石斧', cd: 15 * MINUTE, icon: 'axe_stone', color: 3, desc: '磨了一个下午', cost: food(2 * HOUR) },
  { tip: '黄金斧', cd: 10 * MINUTE, icon: 'axe_gold', color: 5, desc: '好看，也确实好用', cost: diamonds(300) },
  { tip: '月光斧', cd: 5 * MINUTE, icon: 'axe_moon', color: 6, desc: '满地月光', max: 98 },
];

/** Pay of the tree and the cakes together, as a multiple of the pay of one ordinary board activity. */
const PAY_FACTOR = 2;
/** Number of cakes that a player with the stone axe collects in a week with three visits a day. */
const CAKES_PER_WEEK = 530;
/** Pay that is inside the cakes, as a multiple of the pay of one ordinary board activity. Presents pay the rest. */
const CAKE_PAY_RATIO = 0.4 * PAY_FACTOR;

const ITEM_FILLINGS = [
  createBoardPrize('diamonds', 5, CAKE_PAY_RATIO),
  createBoardPrize('steak', 1, CAKE_PAY_RATIO),
  createBoardPrize('runeBag', 1, CAKE_PAY_RATIO),
  createBoardPrize('redShard', 1, CAKE_PAY_RATIO),
];
const FILLINGS = [...createFoodPrizes(CAKES_PER_WEEK, ITEM_FILLINGS, [30, 60, 120]), ...ITEM_FILLINGS];

/**
 * Presents: [required points, item, share of the item's total amount]. An average player gets the last present on the
 * last day.
 */
const PRESENTS: readonly (readonly [points: number, name: BoardItem, share: number])[] = [
  [20, 'diamonds', 0.2],
  [60, 'runeBag', 0.2],
  [110, 'steak', 0.25],
  [180, 'redShard', 0.25],
  [260, 'diamonds', 0.4],
  [360, 'runeBag', 0.4],
  [480, 'steak', 0.35],
  [620, 'redShard', 0.35],
];
const presentRewards = (name: BoardItem, payRatio: number): EntityTriple[] => [
  ...payToEntities(0, { [name]: Math.round(payRatio * PAY_FACTOR * weeklyPayPerBoard(name)) }),
  item('candy'),
];

export default [
  tableRows(ActivityRowsLO, [
    activityRows(
      Code.CutDownTrees,
      TOOLS.map((tool, i) => ({ id: i + 1, ...tool })),
      {
        content: CAKE_KINDS.map(([name, , weight]) => <const>[ITEM_DEFINITIONS[name][0], weight]),
        tokens: CAKE_KINDS.map(([name]) => item(name, 0)),
      },
    ),
    activityRows(
      Code.MoonCakeEating,
      FILLINGS.map(({ prize, weight }) => <const>[prize, Math.round(1000 * weight)]),
      {
        content: [
          CAKE_KINDS.map(([name, points]) => <const>[ITEM_DEFINITIONS[name][0], points]),
          PRESENTS.map(([points, name, payRatio], i) => <const>[i + 1, points, presentRewards(name, payRatio)]),
        ],
      },
    ),
  ]),
  tableRows(ModuleHelpLO, [
    createHelpRow(Code.CutDownTrees, [
      '1. 月桂树会一直长出月饼，工具越好，掉得越快。',
      '2. 离开后最多攒8小时的月饼，记得回来收。',
      '3. 活动结束后，剩余的月饼会换成狗粮。',
      '掉落概率：',
      ...CAKE_KINDS.map(([name, , weight]) => `${ITEM_DEFINITIONS[name][1]}：${weight}%`),
    ]),
    createHelpRow(Code.MoonCakeEating, [
      '1. 月桂树上掉下来的骨头、红豆、蛋黄月饼，各值1、2、3积分。',
      '2. 积分达到目标即可领取奖励，奖励依次领取。',
      '3. 活动结束后，剩余的月饼会换成狗粮。',
      '馅料概率：',
      ...describeOdds(FILLINGS),
    ]),
  ]),
];
