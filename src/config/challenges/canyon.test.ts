/*
 * Checks which action the canyon's main button gets in each state, and up to which wave a sweep
 * goes. Most cases change one or two fields of a common base state.
 */
import { expect, test } from 'vitest';
import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { readTables } from '#sandbox/core/tables';
import { CanyonLO } from '../tables/challenge';
import { type CanyonAction, type CanyonState, getCanyonAction, getLastSweptWave } from './canyon';

// Runs while the module loads, not in a hook, because the constants below already need the number
// of rows in CanyonLO.
readTables();

const STATE_BEFORE_SWEEP: CanyonState = { stageId: 44, hStageId: 43, cTimes: 1, isNewRound: false, hasMoppedUp: false };
/**
 * One more than the last wave, since only a `stageId` above the number of rows counts as all won.
 */
const STATE_WITH_ALL_WAVES_WON = { ...STATE_BEFORE_SWEEP, stageId: CanyonLO.store.length + 1 };

test.each<[string, CanyonState, CanyonAction]>([
  ['the server has not sent any data yet', {}, 'buy'],
  ['an attempt is left, and earlier waves can be swept', STATE_BEFORE_SWEEP, 'sweep'],
  ['an attempt is left, but no waves can be swept', { ...STATE_BEFORE_SWEEP, hasMoppedUp: true }, 'lineUp'],
  ['no attempts are left', { ...STATE_BEFORE_SWEEP, cTimes: 0 }, 'buy'],
  ['all waves are won', STATE_WITH_ALL_WAVES_WON, 'done'],
  ['a new week has begun', { ...STATE_WITH_ALL_WAVES_WON, isNewRound: true }, 'sweep'],
  [
    'talents for the swept waves are still to be chosen',
    { ...STATE_BEFORE_SWEEP, status: Status.SweepTalents },
    'talents',
  ],
  ['the heroes have to be placed', { ...STATE_BEFORE_SWEEP, status: Status.LineUp }, 'lineUp'],
  ['a fight is in progress', { ...STATE_BEFORE_SWEEP, status: Status.Fight }, 'fight'],
])('%s', (_, stage, action) => {
  expect(getCanyonAction(stage, true)).toBe(action);
  // Being closed takes precedence over every status, even a fight in progress.
  expect(getCanyonAction(stage, false), 'no action while the canyon is closed').toBe('rest');
});

test('a sweep covers all waves won before, except the last five', () => {
  expect([43, 5, 0].map(getLastSweptWave)).toEqual([38, 0, -5]);
});
