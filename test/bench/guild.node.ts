import { SKILL_TREES } from '#content/skills/index';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { readTables } from '#sandbox/core/tables';
import { playDays } from '../harness/playDays';
import type { Row } from './measure';

const row = (what: string, value: number, [least, most]: readonly [number, number], digits = 0): Row => ({
  what,
  measured: value.toFixed(digits),
  goal: `${least}–${most}`,
  ok: value >= least && value <= most,
});

/** Simulates two months of a player who joins a guild as soon as possible. */
export default function guild(): Row[] {
  readTables();
  setSkillTrees(SKILL_TREES);
  const { days, income } = playDays(60, { seed: 'sunny', learnsSkills: true });
  const fallen = (day: number) => days[day - 1].bosses - days[0].bosses;
  const { due = [], got = [] } = income.get('guild') ?? {};
  return [
    row('Bosses that a guild defeats in a week', fallen(7), [4, 10]),
    row('Bosses that a guild defeats in a month', fallen(30), [11, 20]),
    row('Bosses that a guild defeats in two months', fallen(60), [17, 30]),
    row('What a guild pays of its devotion in the budget, %', (100 * got[0][2]) / due[0][2], [80, 120]),
    row('What its skills add after a week, %', days[6].skills, [4, 7], 1),
    row('What its skills add after two months, %', days[59].skills, [10, 20], 1),
  ];
}
