import { expect, test } from 'vitest';
import { BUDGET, DRAWS, type Pay } from './budget';

/** What an average day may bring of each thing, and an hourglass is two hours of the pot. Whoever pays more floods the rest. */
const DAY: Pay = {
  diamonds: 489,
  devotion: 650,
  potHours: 10.07,
  bone: 26,
  meat: 19.3,
  steak: 47.5,
  heartOfFire: 10,
  medal: 10,
  scroll: 5,
  stone: 50,
  gear: 5,
  cookie: 6,
  horn: 0.429,
  yarn: 27,
  call: 5.65,
  general: 0.143,
  foodChoice: 0.2,
  coin: 4,
  goldCoin: 1.1,
  torch: 1.3,
  voucher: 1,
  runeBag: 4,
  treasureBox: 2,
  orangeShard: 3,
  redShard: 26,
  legendShard: 1,
  candy: 3.95,
  lantern: 0.476,
};

type Rows = Readonly<Record<string, { day: Pay; week?: Pay }>>;

/** What rows pay together beside what a day may bring, as far as it isn't the same. */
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
    return Math.abs(sum / num - 1) < 0.02 && name in DAY ? [] : `${name}: ${sum.toFixed(2)} a day, ${num} in the plan`;
  });
}

test('all features together pay what a day may bring, and one that pays twice as much stands out', () => {
  const rows: Rows = BUDGET;
  expect(differences(rows)).toEqual([]);
  for (const [name, { day }] of Object.entries(rows)) {
    const double = Object.fromEntries(Object.entries(day).map(([thing, num]) => [thing, 2 * num]));
    if (Object.keys(day).length > 0) expect(differences({ ...rows, [name]: { day: double } }), name).not.toEqual([]);
  }
});

test('every draw brings something', () => {
  expect(DRAWS.heroes.reduce<number>((sum, chance) => sum + chance, DRAWS.shards)).toBe(100);
});
