/*
 * Checks the pass rules and the conversion of honor points against small tables whose results can
 * be worked out by hand. The pass cases share one set of three levels and vary only the player's
 * state. Statuses, claimable rewards and the claim list are compared for the same state, so these
 * functions must agree with each other.
 */
import { expect, test } from 'vitest';
import type { EntityTriple } from '#config/schema/entities';
import { REWARD_STATUS } from '#define/Reward';
import { getLevelAndExp, getTotalPoints } from './honor';
import {
  getClaimablePassRewards,
  getClaimsAfterClaiming,
  getPaidRewards,
  getRewardStatuses,
  hasClaimableReward,
  type PassLevel,
} from './passes';

const { AVAILABLE: A, UNAVAILABLE: U, RECEIVED: R } = REWARD_STATUS;
const reward = (num: number): EntityTriple => [1, 1, num];
/**
 * Level n has a free reward of amount n and a paid one of 10n, so an amount alone identifies its
 * level and side: 20 is the paid reward of level 2.
 */
const LEVELS: PassLevel[] = [1, 2, 3].map((level) => [level, [reward(level)], [reward(10 * level)]]);
const claim = (level: number, isBuyTarget: boolean) => ({ level, isBuyTarget });

// Statuses are listed as free, then paid, level by level.
test.each([
  ['below the first level', { level: 0, isPurchase: false, targeted: [] }, [U, U, U, U, U, U], []],
  ['not bought', { level: 2, isPurchase: false, targeted: [] }, [A, U, A, U, U, U], [1, 2]],
  ['bought', { level: 2, isPurchase: true, targeted: [] }, [A, A, A, A, U, U], [1, 10, 2, 20]],
  [
    'bought after a claim',
    { level: 2, isPurchase: true, targeted: [claim(1, false)] },
    [R, A, A, A, U, U],
    [10, 2, 20],
  ],
  ['all taken', { level: 1, isPurchase: true, targeted: [claim(1, true)] }, [R, R, U, U, U, U], []],
  [
    'beyond the last level',
    { level: 9, isPurchase: false, targeted: [claim(1, false), claim(2, false)] },
    [R, U, R, U, A, U],
    [3],
  ],
] as const)(
  'finds the status of all rewards, and claims those that are available: %s',
  (_, state, statuses, amounts) => {
    expect(LEVELS.flatMap((row) => getRewardStatuses(row, state))).toEqual(statuses);
    expect(getClaimablePassRewards(LEVELS, state).map(([, , num]) => num)).toEqual(amounts);
    expect(hasClaimableReward(LEVELS, state)).toBe(amounts.length > 0);
    // The limit 9 is above the last level, so nothing claimable may remain. After a purchase, an
    // earlier free-only claim of level 1 is replaced by one that includes the paid side.
    const after = { ...state, targeted: getClaimsAfterClaiming(LEVELS, state, 9) };
    expect(hasClaimableReward(LEVELS, after)).toBe(false);
  },
);

test('claims all rewards up to a level, and lists the paid rewards that a purchase makes available', () => {
  const state = { level: 3, isPurchase: true, targeted: [] };
  // Level 3 is reached too, but the limit 2 leaves out its amounts 3 and 30.
  expect(getClaimablePassRewards(LEVELS, state, 2).map(([, , num]) => num)).toEqual([1, 10, 2, 20]);
  expect(getClaimsAfterClaiming(LEVELS, state, 2)).toEqual([claim(1, true), claim(2, true)]);
  expect(getPaidRewards(LEVELS, 2).map(([, , num]) => num)).toEqual([10, 20]);
});

test.each([
  [59, [0, 59]],
  [60, [1, 0]],
  [200, [2, 50]],
  [310, [3, 10]],
])('converts %i honor points into a level with remaining points, and back', (points, reached) => {
  // 200 points pay for the steps 60 and 90, which gives level 2 with 50 left. Points beyond the
  // sum of 300 stay as the remainder, so 310 gives level 3 with 10.
  const steps = [60, 90, 150];
  expect(getLevelAndExp(points, steps)).toEqual(reached);
  expect(getTotalPoints(...getLevelAndExp(points, steps), steps)).toBe(points);
});
