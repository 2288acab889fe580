import { expect, test } from 'vitest';
import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { readTables } from '#sandbox/core/tables';
import { CanyonLO } from '../tables/challenge';
import { type CanyonStage, canyonDeed, sweepTarget } from './canyon';

readTables();

const [MONDAY, SATURDAY, SUNDAY] = [1, 6, 7];
const fresh: CanyonStage = { stageId: 44, hStageId: 43, cTimes: 1, isNewRound: false, hasMoppedUp: false };
const allPassed = { ...fresh, stageId: CanyonLO.store.length + 1 };

test.each<[string, CanyonStage, number, string]>([
  ['the server has told nothing yet', {}, MONDAY, 'buy'],
  ['an entry begins with its sweep', fresh, SATURDAY, 'sweep'],
  ['there is nothing to sweep', { ...fresh, hasMoppedUp: true }, MONDAY, 'lineUp'],
  ['the entry is used up', { ...fresh, cTimes: 0 }, MONDAY, 'buy'],
  ['all waves are won', allPassed, SATURDAY, 'done'],
  ['a new week begins', { ...allPassed, isNewRound: true }, MONDAY, 'sweep'],
  ['the sweep owes talents', { ...fresh, status: Status.SweepTalents }, MONDAY, 'talents'],
  ['the heroes wait for their places', { ...fresh, status: Status.LineUp }, MONDAY, 'lineUp'],
  ['a fight is open', { ...fresh, status: Status.Fight }, MONDAY, 'fight'],
  ['nobody fights on Sundays', { ...fresh, status: Status.NextFight }, SUNDAY, 'rest'],
])('%s', (_, stage, weekday, deed) => {
  expect(canyonDeed(stage, weekday)).toBe(deed);
});

test('a sweep ends some waves before the last one, and may lead nowhere', () => {
  expect([43, 5, 0].map(sweepTarget)).toEqual([38, 0, -5]);
});
