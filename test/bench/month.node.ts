/*
 * Simulates a player for 30 days, reports six of the evenings, and checks the longest time without
 * progress as well as the result of each plan. The rows for single days are information and always
 * pass, so just the other rows can miss their goal.
 */
import { SKILL_TREES } from '#content/skills/index';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { readTables } from '#sandbox/core/tables';
import { playDays } from '../harness/playDays';
import { longestStagnation, PLANS, type PlanName, playPlan } from '../harness/progressPlans';
import type { BenchmarkRow } from './measure';

/**
 * Has to be in ascending order, because the last entry sets the length of the simulation. Day 30,
 * for example, is read from index 29 of the results.
 */
const REPORTED_DAYS = [1, 2, 3, 7, 14, 30];

/**
 * Simulates one player for a month, and then two weeks for each entry of `PLANS`. Most of these plans leave out some
 * features.
 */
export default function simulateMonth(): BenchmarkRow[] {
  readTables();
  setSkillTrees(SKILL_TREES);
  const result = playDays(REPORTED_DAYS[REPORTED_DAYS.length - 1], { seed: 'sunny' });
  const dayRows = REPORTED_DAYS.map((day): BenchmarkRow => {
    const { stage, food, draws, heroes, levels, stars, level } = result.days[day - 1];
    const team = `heroes ${heroes}, levels ${levels.join('–')}, stars ${stars.join('–')}, player ${level}`;
    const measured = `stage ${stage}, food left ${(food / 1e6).toFixed(1)} M, draws ${draws}, ${team}`;
    return { what: `Evening of day ${day}`, measured, goal: 'no limit, see the plans below', ok: true };
  });
  const stagnation = longestStagnation(result);
  const planRows = (Object.keys(PLANS) as PlanName[]).map((name): BenchmarkRow => {
    // The plan brings its own range and verdict, so limits are changed there and not here.
    const { measured, range, isRight } = playPlan(name);
    return { what: `Two weeks: ${name}`, measured: `${measured}`, goal: range.join('–'), ok: isRight };
  });
  return [
    ...dayRows,
    {
      what: 'Longest time without a passed stage, a rank or a star, in days',
      measured: `${stagnation}`,
      goal: '≤ 3',
      ok: stagnation <= 3,
    },
    ...planRows,
  ];
}
