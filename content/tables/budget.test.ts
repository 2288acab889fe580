import { beforeAll, expect, test } from 'vitest';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { grant } from '#sandbox/common/trade';
import { readTables } from '#sandbox/core/tables';
import { type Activity, activities, findActivity } from '#sandbox/features/activity/registerActivity';
import { type Income, measureActivityIncome } from '#test/harness/activityIncome';
import { BUDGET, HERO_DRAW_CHANCES, type PayAmounts } from './budget';
import { diamonds, food, item } from './items';

/**
 * Amount of each item that a player may get on an average day. If one feature paid more, the others would lose their
 * value. An hourglass counts as two hours of idle income.
 */
const PLANNED_DAILY_PAY: PayAmounts = {
  diamonds: 499,
  privilege: 2,
  devotion: 650,
  potHours: 10.74,
  bone: 6,
  meat: 19.3,
  steak: 48.2,
  heartOfFire: 10,
  medal: 10,
  scroll: 5,
  stone: 50,
  gear: 5,
  cookie: 6.43,
  yarn: 27,
  call: 5.65,
  general: 0.143,
  foodChoice: 0.2,
  coin: 4,
  goldCoin: 1.1,
  torch: 1.35,
  voucher: 1,
  runeBag: 4,
  relicBox: 2,
  orangeShard: 8,
  redShard: 26,
  legendShard: 1,
  candy: 3.95,
  lantern: 0.476,
};

type BudgetRows = Readonly<Record<string, { activities?: readonly Code[]; day: PayAmounts; week?: PayAmounts }>>;

/** Lists the items whose total pay per day differs from `PLANNED_DAILY_PAY`. */
function findDifferences(rows: BudgetRows): string[] {
  const sums: Record<string, number> = {};
  const addPay = (pay: PayAmounts, factor: number) => {
    for (const [name, num] of Object.entries(pay)) {
      const [itemName, multiple] = name === 'hourglass' ? ['potHours', 2] : [name, 1];
      sums[itemName] = (sums[itemName] ?? 0) + num * multiple * factor;
    }
  };
  for (const { day, week = {} } of Object.values(rows)) {
    addPay(day, 1);
    addPay(week, 1 / 7);
  }
  return Object.entries({ ...sums, ...PLANNED_DAILY_PAY }).flatMap(([name, num]) => {
    const sum = sums[name] ?? 0;
    return Math.abs(sum / num - 1) < 0.015 && name in PLANNED_DAILY_PAY
      ? []
      : `${name}: ${sum.toFixed(2)} a day, ${num} in the plan`;
  });
}

test('all features together pay the planned amounts per day, and a feature that pays twice as much is found', () => {
  const rows: BudgetRows = BUDGET;
  expect(findDifferences(rows)).toEqual([]);
  for (const [name, { day }] of Object.entries(rows)) {
    const doubledPay = Object.fromEntries(Object.entries(day).map(([itemName, num]) => [itemName, 2 * num]));
    if (Object.keys(day).length > 0)
      expect(findDifferences({ ...rows, [name]: { day: doubledPay } }), name).not.toEqual([]);
  }
});

/** Number of days after which all activities of the calendar have run equally often. */
const CALENDAR_DAYS = 84;
/** Factor by which pay may exceed the budget by chance. */
const LUCK_TOLERANCE = 1.1;

/** Lists activities that pay more than their row in the budget allows, or that have no row. */
function findOverpayments(incomes: ReadonlyMap<Code, Income>): string[] {
  const rows: BudgetRows = BUDGET;
  const sums: Record<string, Income> = {};
  for (const [code, income] of incomes) {
    const name = Object.keys(rows).find((each) => rows[each].activities?.includes(code)) ?? `no row for ${Code[code]}`;
    sums[name] ??= {};
    for (const itemName of itemNamesOf(income)) sums[name][itemName] = (sums[name][itemName] ?? 0) + income[itemName]!;
  }
  return Object.entries(sums).flatMap(([name, income]) => {
    const { day = {}, week = {} } = rows[name] ?? {};
    return itemNamesOf(income).flatMap((itemName) => {
      const budgeted = (day[itemName] ?? 0) + (week[itemName] ?? 0) / 7;
      const paid = income[itemName]!;
      return paid > budgeted * LUCK_TOLERANCE
        ? [`${name}: ${paid.toFixed(2)} ${itemName} a day, ${budgeted.toFixed(2)} in the budget`]
        : [];
    });
  });
}

const itemNamesOf = (income: Income) => Object.keys(income) as (keyof Income)[];

beforeAll(readTables);

test('activities pay no more than their rows in the budget say', () => {
  expect(findOverpayments(measureActivityIncome([...activities()], CALENDAR_DAYS))).toEqual([]);
});

test.each<[string, Partial<Activity>, string]>([
  ['claims', { claim: () => [diamonds(150_000)] }, 'diamonds'],
  ['operations', { operate: (player) => ({ clientReward: grant(player, [item('call', 9)]) }) }, 'call'],
  ['free offers', { offers: () => [{ key: 1, rewards: [diamonds(900)], most: 1 }] }, 'diamonds'],
  ['the mail that is sent when it ends', { settle: () => [food(1e9)] }, 'potHours'],
])('reports an activity that pays too much through %s, and one without a row in the budget', (_, overrides, name) => {
  const changedActivities = [Code.DailyLogin, Code.Vouchers].map((code) => ({ ...findActivity(code)!, ...overrides }));
  const errors = findOverpayments(measureActivityIncome(changedActivities, 7));
  expect(errors).toEqual([expect.stringContaining(`signIn: `), expect.stringContaining('no row for Vouchers: ')]);
  for (const fault of errors) expect(fault).toContain(` ${name} a day`);
});

test('the chances of a draw add up to 100 %', () => {
  expect(HERO_DRAW_CHANCES.heroes.reduce<number>((sum, chance) => sum + chance, HERO_DRAW_CHANCES.shards)).toBe(100);
});
