import { expect, test } from 'vitest';
import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { readTables } from '#sandbox/core/tables';
import { CanyonLO } from '../tables/challenge';
import { type CanyonAction, type CanyonState, getCanyonAction, getLastSweptWave } from './canyon';

readTables();

const stateBeforeSweep: CanyonState = { stageId: 44, hStageId: 43, cTimes: 1, isNewRound: false, hasMoppedUp: false };
const stateWithAllWavesWon = { ...stateBeforeSweep, stageId: CanyonLO.store.length + 1 };

test.each<[string, CanyonState, CanyonAction]>([
  ['the server has not sent any data yet', {}, 'buy'],
  ['an attempt is left, and earlier waves can be swept', stateBeforeSweep, 'sweep'],
  ['an attempt is left, but no waves can be swept', { ...stateBeforeSweep, hasMoppedUp: true }, 'lineUp'],
  ['no attempts are left', { ...stateBeforeSweep, cTimes: 0 }, 'buy'],
  ['all waves are won', stateWithAllWavesWon, 'done'],
  ['a new week has begun', { ...stateWithAllWavesWon, isNewRound: true }, 'sweep'],
  [
    'talents for the swept waves are still to be chosen',
    { ...stateBeforeSweep, status: Status.SweepTalents },
    'talents',
  ],
  ['the heroes have to be placed', { ...stateBeforeSweep, status: Status.LineUp }, 'lineUp'],
  ['a fight is in progress', { ...stateBeforeSweep, status: Status.Fight }, 'fight'],
])('%s', (_, stage, action) => {
  expect(getCanyonAction(stage, true)).toBe(action);
  expect(getCanyonAction(stage, false), 'no action while the canyon is closed').toBe('rest');
});

test('a sweep covers all waves won before, except the last five', () => {
  expect([43, 5, 0].map(getLastSweptWave)).toEqual([38, 0, -5]);
});
