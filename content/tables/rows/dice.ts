import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { BOARD_STONES } from '#rules/activities/dice';
import { activityRows } from '../activityRows';
import { type BoardItem, createHelpRow, weeklyPayPerBoard } from '../boards';
import { payToEntities } from '../budget';
import { food, item } from '../items';

const ACTIVITY_CODE = Code.DiceBoard;

/** How often an average player lands on each stone of the board in a week. */
const LANDINGS_PER_WEEK = 7;

/** Prize of a stone. `weekRatio` is the share of the item's weekly amount that this stone pays in an average week. */
const stonePrize = (name: BoardItem, weekRatio: number): EntityTriple =>
  payToEntities(0, { [name]: Math.round((weekRatio * weeklyPayPerBoard(name)) / LANDINGS_PER_WEEK) })[0];

/**
 * Prizes by the number of the stone on the board: items from the weekly budget, and candy for the festival's shop. All
 * other stones give food, measured in seconds of idle income.
 */
const PRIZES_BY_STONE: Readonly<Record<number, EntityTriple>> = {
  2: stonePrize('diamonds', 0.15),
  4: item('candy'),
  6: stonePrize('diamonds', 0.3),
  8: stonePrize('steak', 0.6),
  11: item('candy'),
  13: stonePrize('diamonds', 0.15),
  17: stonePrize('runeBag', 0.75),
  20: stonePrize('diamonds', 0.15),
  22: item('candy'),
};

const BUILDINGS_BY_STONE: Readonly<Record<number, readonly [picture: string, ...rewards: EntityTriple[]]>> = {
  3: ['tent', item('redShard'), food(60), food(90)],
  9: ['wheel', item('steak'), food(60), food(90)],
  15: ['shop', item('runeBag'), food(60), food(90)],
};

const FOOD_SECONDS = [30, 40, 50, 60] as const;

const CELLS = BOARD_STONES.slice(1).map((_, i) => {
  const cell = i + 1;
  const [picture = '', ...rewards] = BUILDINGS_BY_STONE[cell] ?? [];
  return <const>[
    cell,
    rewards.length ? rewards : [PRIZES_BY_STONE[cell] ?? food(FOOD_SECONDS[cell % FOOD_SECONDS.length])],
    picture,
  ];
});

const lapReward = (laps: number, name: BoardItem, weekRatio: number) =>
  <const>[laps, [payToEntities(0, { [name]: Math.round(weekRatio * weeklyPayPerBoard(name)) })[0]]];

/** Rewards for completed laps. An average player completes 24 laps in a week. */
const LAP_REWARDS = [
  lapReward(1, 'diamonds', 0.1),
  lapReward(3, 'runeBag', 0.2),
  lapReward(6, 'steak', 0.15),
  lapReward(10, 'diamonds', 0.4),
  lapReward(14, 'redShard', 0.3),
  lapReward(18, 'steak', 0.25),
  lapReward(22, 'redShard', 0.45),
];
const LAPS_PER_PAGE = 5;

export default [
  tableRows(ActivityRowsLO, [
    activityRows(ACTIVITY_CODE, [CELLS, [item('die')], 0, LAP_REWARDS, 0, LAPS_PER_PAGE], { tokens: [item('die', 1)] }),
  ]),
  tableRows(ModuleHelpLO, [
    createHelpRow(ACTIVITY_CODE, [
      '1. 每次投掷消耗1个骰子，走到哪一格，就得到那一格的奖励。',
      '2. 六个点数的概率相同；有建筑的格子会随机获得其中一种奖励，每种概率相同。',
      '3. 每走完一圈，都离下一份圈数奖励更近一步。',
      '4. 活动期间挂机每小时获得1个骰子，每天打开每日任务的宝箱各获得1个。',
      '5. 活动结束后，剩余的骰子会换成狗粮。',
    ]),
  ]),
];
