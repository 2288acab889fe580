import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { BOARD_STONES } from '#rules/activities/dice';
import { activityRows } from '../activityRows';
import { type BoardItem, boardWeek, rulesOf } from '../boards';
import { payAt } from '../budget';
import { food, item } from '../items';

const CODE = Code.DiceBoard;

/** How often an average player lands on each stone in a week. */
const LANDINGS_PER_WEEK = 7;

/** Places a share of the week's goods on a single stone. */
const onStone = (name: BoardItem, share: number): EntityTriple =>
  payAt(0, { [name]: Math.round((share * boardWeek(name)) / LANDINGS_PER_WEEK) })[0];

/**
 * Prizes by stone: goods of the week, and candy for the festival's shop. All other stones give food, in seconds of the
 * pot's income.
 */
const GOODS: Readonly<Record<number, EntityTriple>> = {
  2: onStone('diamonds', 0.15),
  4: item('candy'),
  6: onStone('diamonds', 0.3),
  8: onStone('steak', 0.6),
  11: item('candy'),
  13: onStone('diamonds', 0.15),
  17: onStone('runeBag', 0.75),
  20: onStone('diamonds', 0.15),
  22: item('candy'),
};

const BUILDINGS: Readonly<Record<number, readonly [picture: string, ...rewards: EntityTriple[]]>> = {
  3: ['tent', item('redShard'), food(60), food(90)],
  9: ['wheel', item('steak'), food(60), food(90)],
  15: ['shop', item('runeBag'), food(60), food(90)],
};

const FOODS = [30, 40, 50, 60] as const;

const CELLS = BOARD_STONES.slice(1).map((_, i) => {
  const cell = i + 1;
  const [picture = '', ...rewards] = BUILDINGS[cell] ?? [];
  return <const>[cell, rewards.length ? rewards : [GOODS[cell] ?? food(FOODS[cell % FOODS.length])], picture];
});

const lap = (laps: number, name: BoardItem, share: number) =>
  <const>[laps, [payAt(0, { [name]: Math.round(share * boardWeek(name)) })[0]]];

/** Rewards for completed laps. An average player completes 24 laps in a week. */
const LAPS = [
  lap(1, 'diamonds', 0.1),
  lap(3, 'runeBag', 0.2),
  lap(6, 'steak', 0.15),
  lap(10, 'diamonds', 0.4),
  lap(14, 'redShard', 0.3),
  lap(18, 'steak', 0.25),
  lap(22, 'redShard', 0.45),
];
const PAGE = 5;

export default [
  tableRows(ActivityRowsLO, [
    activityRows(CODE, [CELLS, [item('die')], 0, LAPS, 0, PAGE], { tokens: [item('die', 1)] }),
  ]),
  tableRows(ModuleHelpLO, [
    rulesOf(CODE, [
      '1. 每次投掷消耗1个骰子，走到哪一格，就得到那一格的奖励。',
      '2. 六个点数的概率相同；有建筑的格子会随机获得其中一种奖励，每种概率相同。',
      '3. 每走完一圈，都离下一份圈数奖励更近一步。',
      '4. 活动期间挂机每小时获得1个骰子，每天打开每日任务的宝箱各获得1个。',
      '5. 活动结束后，剩余的骰子会换成狗粮。',
    ]),
  ]),
];
