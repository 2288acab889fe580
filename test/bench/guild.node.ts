/*
 * Plays 60 simulated days with a fixed seed and checks that bosses, pay and skills of the guild
 * stay within target ranges. The tables and skill trees are set up before the simulation. Its days
 * are stored from index 0, so day 7 is `days[6]`.
 */
import { SKILL_TREES } from '#content/skills/index';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { readTables } from '#sandbox/core/tables';
import { playDays } from '../harness/playDays';
import type { BenchmarkRow } from './measure';

/**
 * Both ends of the range pass. The check uses the exact value and not the rounded text: 10.4 is
 * displayed as 10 but misses a range of 4 to 10.
 */
const rangeRow = (what: string, value: number, [min, max]: readonly [number, number], digits = 0): BenchmarkRow => ({
  what,
  measured: value.toFixed(digits),
  goal: `${min}–${max}`,
  ok: value >= min && value <= max,
});

/** Simulates two months of a player who joins a guild as soon as possible. */
export default function simulateGuild(): BenchmarkRow[] {
  readTables();
  setSkillTrees(SKILL_TREES);
  const { days, income } = playDays(60, { seed: 'sunny', learnsSkills: true });
  // Subtracts the count of day 1, so the bosses counted by then are left out.
  const bossesDefeated = (day: number) => days[day - 1].bosses - days[0].bosses;
  const { due: budgetedPay = [], got: receivedPay = [] } = income.get('guild') ?? {};
  return [
    rangeRow('Bosses that a guild defeats in a week', bossesDefeated(7), [4, 10]),
    rangeRow('Bosses that a guild defeats in a month', bossesDefeated(30), [11, 20]),
    rangeRow('Bosses that a guild defeats in two months', bossesDefeated(60), [17, 30]),
    rangeRow(
      'What a guild pays of its devotion in the budget, %',
      (100 * receivedPay[0][2]) / budgetedPay[0][2],
      [80, 120],
    ),
    rangeRow('What its skills add after a week, %', days[6].skills, [4, 7], 1),
    rangeRow('What its skills add after two months, %', days[59].skills, [10, 20], 1),
  ];
}
