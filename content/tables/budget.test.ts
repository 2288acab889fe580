import { beforeAll, expect, test } from 'vitest';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { grant } from '#sandbox/common/trade';
import { readTables } from '#sandbox/core/tables';
import { type Activity, activities, findActivity } from '#sandbox/features/activity/registerActivity';
import { type Income, measureActivityIncome } from '#test/harness/activityIncome';
import { BUDGET, DRAWS, type Pay } from './budget';
import { diamonds, food, item } from './items';

/**
 * Amount of each item that a player may get on an average day. An hourglass counts as two hours of the pot. If one
 * feature paid more, the others would lose their value.
 */
const DAY: Pay = {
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
  treasureBox: 2,
  orangeShard: 8,
  redShard: 26,
  legendShard: 1,
  candy: 3.95,
  lantern: 0.476,
};

type Rows = Readonly<Record<string, { activities?: readonly Code[]; day: Pay; week?: Pay }>>;

/** Lists the items whose total pay per day differs from `DAY`. */
function differences(rows: Rows): string[] {
  const sums: Record<string, number> = {};
  const add = (pay: Pay, share: number) => {
    for (const [name, num] of Object.entries(pay)) {
      const [thing, worth] = name === 'hourglass' ? ['potHours', 2] : [name, 1];
      sums[thing] = (sums[thing] ?? 0) + num * worth * share;
    }
  };
  for (const { day, week = {} } of Object.values(rows)) {
    add(day, 1);
    add(week, 1 / 7);
  }
  return Object.entries({ ...sums, ...DAY }).flatMap(([name, num]) => {
    const sum = sums[name] ?? 0;
    return Math.abs(sum / num - 1) < 0.015 && name in DAY ? [] : `${name}: ${sum.toFixed(2)} a day, ${num} in the plan`;
  });
}

test('all features together pay the planned amounts per day, and a feature that pays twice as much is found', () => {
  const rows: Rows = BUDGET;
  expect(differences(rows)).toEqual([]);
  for (const [name, { day }] of Object.entries(rows)) {
    const double = Object.fromEntries(Object.entries(day).map(([thing, num]) => [thing, 2 * num]));
    if (Object.keys(day).length > 0) expect(differences({ ...rows, [name]: { day: double } }), name).not.toEqual([]);
  }
});

/** Days after which the calendar has run all activities equally often. */
const DAYS = 84;
/** Factor by which pay may exceed the budget by chance. */
const LUCK = 1.1;

/** Lists what activities pay beyond their row in the budget, or without a row. */
function overpaid(incomes: ReadonlyMap<Code, Income>): string[] {
  const rows: Rows = BUDGET;
  const sums: Record<string, Income> = {};
  for (const [code, income] of incomes) {
    const name = Object.keys(rows).find((each) => rows[each].activities?.includes(code)) ?? `no row for ${Code[code]}`;
    sums[name] ??= {};
    for (const thing of keysOf(income)) sums[name][thing] = (sums[name][thing] ?? 0) + income[thing]!;
  }
  return Object.entries(sums).flatMap(([name, income]) => {
    const { day = {}, week = {} } = rows[name] ?? {};
    return keysOf(income).flatMap((thing) => {
      const due = (day[thing] ?? 0) + (week[thing] ?? 0) / 7;
      const got = income[thing]!;
      return got > due * LUCK ? [`${name}: ${got.toFixed(2)} ${thing} a day, ${due.toFixed(2)} in the budget`] : [];
    });
  });
}

const keysOf = (income: Income) => Object.keys(income) as (keyof Income)[];

beforeAll(readTables);

test('activities pay no more than their rows in the budget say', () => {
  expect(overpaid(measureActivityIncome([...activities()], DAYS))).toEqual([]);
});

test.each<[string, Partial<Activity>, string]>([
  ['claims', { claim: () => [diamonds(150_000)] }, 'diamonds'],
  ['what is done in it', { operate: (player) => ({ clientReward: grant(player, [item('call', 9)]) }) }, 'call'],
  ['free offers', { offers: () => [{ key: 1, rewards: [diamonds(900)], most: 1 }] }, 'diamonds'],
  ['mail at its end', { settle: () => [food(1e9)] }, 'potHours'],
])('reports an activity that pays too much by %s, and one without a row in the budget', (_, pays, name) => {
  const invented = [Code.DailyLogin, Code.Vouchers].map((code) => ({ ...findActivity(code)!, ...pays }));
  const faults = overpaid(measureActivityIncome(invented, 7));
  expect(faults).toEqual([expect.stringContaining(`signIn: `), expect.stringContaining('no row for Vouchers: ')]);
  for (const fault of faults) expect(fault).toContain(` ${name} a day`);
});

test('the chances of a draw add up to 100 %', () => {
  expect(DRAWS.heroes.reduce<number>((sum, chance) => sum + chance, DRAWS.shards)).toBe(100);
});
