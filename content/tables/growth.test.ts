import { beforeAll, expect, test } from 'vitest';
import { sumTriples } from '#config/growth/costs';
import { HangUpLO } from '#config/tables/stage';
import { EBattleResult_Battle_Enum } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { foes, teamOf } from '#sandbox/battle/teams';
import { readTables } from '#sandbox/tables';
import { type Triple, times } from '#sandbox/trade';
import { evenTeams, openFight, playFight, teamsOf } from '#test/harness/fights';
import { Newcomer } from '#test/harness/Newcomer';
import { SKILL_TREES } from '../skills';
import { tapAttack } from './growth';
import { STAGES } from './rows/campaign';

beforeAll(() => {
  readTables();
  setSkillTrees(SKILL_TREES);
});

/** Plays a fight as the player would see it. */
function watch(uuid: string, teams: BattleVo['teams']) {
  const fight = openFight(uuid, teams);
  const { seconds, scene } = playFight(fight, { frame: 1 / 20 });
  return {
    isWon: fight.result === EBattleResult_Battle_Enum.EBattleResultWin,
    isCutShort: scene.blackboard.getBattleRound() === fight.maxRound,
    seconds,
    lives: fight.entityLifeResult,
  };
}

/** Seconds from the last blow of a wave to the next foes. */
const MARCH = 2.6;

/** Minutes from one look at the heroes to the next. */
const BETWEEN_VISITS = 1.5;

/** Plays the campaign without a tap on the field. Whoever doesn't raise anybody only collects. All times are in minutes. */
function play(minutes: number, isRaising: boolean, opensBoxes = true) {
  const newcomer = new Newcomer(opensBoxes);
  const fights: { isBoss: boolean; isWon: boolean; seconds: number; at: number }[] = [];
  const passed: number[] = [];
  /** 进阶 and 升星. */
  const grown: number[] = [];
  let [stage, round, time, idleFoodTime, nextVisit] = [1, 0, 0, 0, 0];
  let needsFood = false;
  let lives: BattleVo['entityLifeResult'] | undefined;
  let pot: readonly Triple[] = [];
  while (time < minutes) {
    const steps = newcomer.steps;
    // Nobody looks after the heroes all the time; whoever loses does.
    const isVisit = isRaising && (time >= nextVisit || fights.at(-1)?.isWon === false);
    if (isVisit) {
      needsFood = newcomer.raise();
      nextVisit = time + BETWEEN_VISITS;
    }
    if (newcomer.steps > steps) grown.push(time);
    const { waves } = STAGES[stage - 1];
    const ours = teamOf(newcomer.player).entities;
    for (const hero of ours) hero.life = lives?.getValue(hero.entityId) ?? hero.life;
    const theirs = foes(waves[round].creeps).entities;
    const fighters = ours.filter(({ life }) => life > 0);
    const { isWon, seconds: fought, lives: left } = watch(`${fights.length}`, teamsOf(fighters, theirs));
    const seconds = fought + MARCH;
    time += seconds / 60;
    fights.push({ isBoss: waves.length === 1, isWon, seconds: fought, at: time });
    if (!needsFood) idleFoodTime += seconds / 60;
    const { hangUpReward = [], rewards, passRewards } = HangUpLO.get(stage) ?? {};
    pot = sumTriples(pot, times(hangUpReward, seconds / 5));
    const found = pot.map(([type, code, num]): Triple => [type, code, Math.floor(num)]).filter(([, , num]) => num > 0);
    pot = sumTriples(pot, times(found, -1));
    newcomer.take(isWon ? [...found, ...(rewards?.triples ?? [])] : found);
    // Whoever loses tries the wave again, with all that the heroes have.
    lives = isWon ? left : undefined;
    if (!isWon || ++round < waves.length) continue;
    newcomer.take(passRewards?.triples ?? []);
    passed.push(time);
    lives = undefined;
    round = 0;
    stage++;
  }
  return { passed, grown, fights, idleFoodTime };
}

const average = (numbers: readonly number[]) => numbers.reduce((sum, each) => sum + each, 0) / numbers.length;
/** From the start to the end. */
const longestWait = (times: readonly number[], end: number) =>
  Math.max(...[...times, end].map((time, i) => time - (times[i - 1] ?? 0)));

test('whoever raises nobody soon stands before a wall', () => {
  const { passed } = play(30, false);
  const soon = passed.filter((minute) => minute < 5);
  expect(soon.length).toBeGreaterThanOrEqual(4);
  expect(passed.length).toBeLessThan(soon.length + 5);
});

test('whoever forgets the bag loses to the second boss, and soon beats him', () => {
  const { passed, fights } = play(30, true, false);
  const firstLoss = fights.find(({ isWon }) => !isWon)?.at ?? 0;
  expect(firstLoss).toBeGreaterThan(4);
  expect(firstLoss).toBeLessThan(8);
  expect(longestWait(passed, 30)).toBeLessThan(3);
  expect(passed.length).toBeGreaterThan(18);
});

test('two hours of raising never stand still', () => {
  const { passed, grown, fights, idleFoodTime } = play(120, true);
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
