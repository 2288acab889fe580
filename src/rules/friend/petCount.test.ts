/*
 * Checks the capture rules by starting from a capture that is allowed and changing a few fields
 * per case, often to the exact limit and one beyond it. The test of the earnings compares amounts
 * with one another and names none but 0, because the pay itself comes from the config.
 */
import { expect, test } from 'vitest';
import type { CaptureObstacle } from '#define/FriendPet';
import { HOUR } from '#define/Time';
import {
  CATCH_POWER_COST,
  type CaptureTarget,
  type Catcher,
  calculateWorkEarnings,
  findCaptureObstacle,
  getKennelStages,
  MAX_STAGES_AHEAD,
  MAX_WORK_TIME,
} from './petCount';

const NOW = 1_000_000;
const [first, second] = getKennelStages();
/**
 * Just enough for a capture: one stage past the first kennel, the exact power and a single
 * attempt. One less of any of these gives an obstacle.
 */
const DEFAULT_CATCHER: Catcher = { playerId: 1, stage: first + 1, power: CATCH_POWER_COST, catchTimes: 1, petCount: 0 };
const DEFAULT_TARGET: CaptureTarget = { playerId: 2, stage: first + 1 };

const CASES: readonly (readonly [
  CaptureObstacle | undefined,
  catcher: Partial<Catcher>,
  guest: Partial<CaptureTarget>,
])[] = [
  [undefined, {}, {}],
  [undefined, {}, { masterId: 3, restDt: NOW }],
  [undefined, {}, { stage: DEFAULT_CATCHER.stage + MAX_STAGES_AHEAD }],
  [undefined, { petCount: 1, stage: second + 1 }, {}],
  ['Oneself', {}, { playerId: 1 }],
  ['OwnPet', {}, { masterId: 1 }],
  ['GuestLocked', {}, { stage: first }],
  ['Blocked', {}, { isBlocked: true }],
  ['TooFar', {}, { stage: DEFAULT_CATCHER.stage + MAX_STAGES_AHEAD + 1 }],
  ['Resting', {}, { restDt: NOW + 1 }],
  ['Locked', { stage: first }, {}],
  ['NoKennel', { petCount: 1, stage: second }, {}],
  ['NoTry', { catchTimes: 0 }, {}],
  ['NoPower', { power: CATCH_POWER_COST - 1 }, {}],
  // Problems with the pet are reported before those of the catcher. Otherwise players would buy power for a pet that
  // they can't catch.
  ['Resting', { power: 0 }, { restDt: NOW + 1 }],
];

test.each(CASES)('returns %s when the catcher %o wants to catch %o', (obstacle, catcher, target) => {
  expect(findCaptureObstacle({ ...DEFAULT_CATCHER, ...catcher }, { ...DEFAULT_TARGET, ...target }, NOW)).toBe(obstacle);
});

test('a pet earns pay for each completed step of work, up to the maximum working time', () => {
  const earningsAfter = (seconds: number) => calculateWorkEarnings({ stage: 40, lGotRewardDt: NOW - seconds }, NOW);
  // A collection time that lies 10 seconds in the future counts as no work, not as negative pay.
  expect([earningsAfter(-10), earningsAfter(4)]).toEqual([0, 0]);
  expect(earningsAfter(HOUR + 4)).toBe(earningsAfter(HOUR));
  expect(earningsAfter(2 * HOUR)).toBe(2 * earningsAfter(HOUR));
  // A missing `lGotRewardDt` counts as 0, so 1,000,000 seconds have passed, far more than the
  // maximum of 28,800.
  expect([earningsAfter(MAX_WORK_TIME + HOUR), calculateWorkEarnings({ stage: 40 }, NOW)]).toEqual(
    Array(2).fill(earningsAfter(MAX_WORK_TIME)),
  );
});
