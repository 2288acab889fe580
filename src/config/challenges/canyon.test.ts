import { expect, test } from 'vitest';
import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { readTables } from '#sandbox/core/tables';
import { CanyonLO } from '../tables/challenge';
import { type CanyonAction, type CanyonStage, canyonAction, sweepTarget } from './canyon';

readTables();

const fresh: CanyonStage = { stageId: 44, hStageId: 43, cTimes: 1, isNewRound: false, hasMoppedUp: false };
const allPassed = { ...fresh, stageId: CanyonLO.store.length + 1 };

test.each<[string, CanyonStage, CanyonAction]>([
  ['the server has told nothing yet', {}, 'buy'],
  ['an entry begins with its sweep', fresh, 'sweep'],
  ['there is nothing to sweep', { ...fresh, hasMoppedUp: true }, 'lineUp'],
  ['the entry is used up', { ...fresh, cTimes: 0 }, 'buy'],
  ['all waves are won', allPassed, 'done'],
  ['a new week begins', { ...allPassed, isNewRound: true }, 'sweep'],
  ['the sweep owes talents', { ...fresh, status: Status.SweepTalents }, 'talents'],
  ['the heroes wait for their places', { ...fresh, status: Status.LineUp }, 'lineUp'],
  ['a fight is open', { ...fresh, status: Status.Fight }, 'fight'],
])('%s', (_, stage, deed) => {
  expect(canyonAction(stage, true)).toBe(deed);
  expect(canyonAction(stage, false), 'nobody fights while it is closed').toBe('rest');
});

test('ends a sweep five waves before the last passed wave, or sweeps nothing', () => {
  expect([43, 5, 0].map(sweepTarget)).toEqual([38, 0, -5]);
});
