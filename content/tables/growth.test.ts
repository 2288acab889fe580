import { beforeAll, expect, test } from 'vitest';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { readTables } from '#sandbox/tables';
import { evenTeams } from '#test/harness/fights';
import { playCampaign, watch } from '#test/harness/playCampaign';
import { SKILL_TREES } from '../skills';
import { tapAttack } from './growth';

beforeAll(() => {
  readTables();
  setSkillTrees(SKILL_TREES);
});

const average = (numbers: readonly number[]) => numbers.reduce((sum, each) => sum + each, 0) / numbers.length;
/** From the start to the end. */
const longestWait = (times: readonly number[], end: number) =>
  Math.max(...[...times, end].map((time, i) => time - (times[i - 1] ?? 0)));

test('whoever raises nobody soon stands before a wall', () => {
  const { passed } = playCampaign(30, { isRaising: false });
  const soon = passed.filter((minute) => minute < 5);
  expect(soon.length).toBeGreaterThanOrEqual(4);
  expect(passed.length).toBeLessThan(soon.length + 5);
});

test('whoever forgets the bag loses to the second boss, and soon beats him', () => {
  const { passed, fights } = playCampaign(30, { opensBoxes: false });
  const firstLoss = fights.find(({ isWon }) => !isWon)?.at ?? 0;
  expect(firstLoss).toBeGreaterThan(4);
  expect(firstLoss).toBeLessThan(8);
  expect(longestWait(passed, 30)).toBeLessThan(3);
  expect(passed.length).toBeGreaterThan(18);
});

test('two hours of raising never stand still', () => {
  const { passed, grown, fights, idleFoodTime } = playCampaign(120);
  expect(longestWait(passed, 120)).toBeLessThan(15);
  expect(longestWait(grown, 120)).toBeLessThan(30);
  expect(idleFoodTime, 'minutes in which nobody had a use for food').toBeLessThan(5);

  const lengthOf = (kind: boolean) =>
    average(fights.slice(0, 80).flatMap(({ isBoss, seconds }) => (isBoss === kind ? seconds : [])));
  const [wave, boss] = [lengthOf(false), lengthOf(true)];
  expect(wave > 5 && wave < 15 && boss > wave && boss < 40).toBe(true);
});

test('an even match is decided within a minute, and taps help', () => {
  const level = 50;
  const matches = Array.from({ length: 50 }, (_, i) => evenTeams(i, level));
  const fights = matches.map((teams, i) => watch(`${i}`, teams));
  const seconds = average(fights.map((fight) => fight.seconds));
  expect(seconds).toBeLessThan(60);
  expect(fights.filter(({ isCutShort }) => isCutShort).length).toBeLessThan(10);

  const lives = average(matches.map(([{ entities }]) => entities.reduce((sum, { life }) => sum + life, 0)));
  const share = (6 * tapAttack(level)) / (lives / seconds);
  expect(share).toBeGreaterThan(0.15);
  expect(share).toBeLessThan(0.4);
});
