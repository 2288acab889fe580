/*
 * Measures the fight rules without a screen: the time of simulated fights, the memory they leave
 * behind, and the time per frame of fights played with skill trees. It also condenses the outcomes
 * of a fixed set of fights into a checksum, so that two runs can be compared.
 */
import { createHash } from 'node:crypto';
import { SKILL_TREES } from '#content/skills/index';
import { simulateFight } from '#rules/battle/ai/simulateFight';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { readTables } from '#sandbox/core/tables';
import { createEvenTeams, createEvenUnits, createFight, playFight, summarizeOutcome } from '../harness/fights';
import { limitRow, medianTimes } from './measure';
import { heapGrowthOf } from './memory';

const FIGHT_COUNT = 200;

export default function measureFights() {
  readTables();
  const matches = Array.from({ length: FIGHT_COUNT }, (_, i) => createEvenUnits(i));
  // Match-ups repeat after 200 fights, but each index has its own `uuid`: fights 0 and 200 share
  // their units, not their id.
  const simulate = (i: number) => simulateFight(matches[i % FIGHT_COUNT], { uuid: `fight ${i}`, maxRound: 30 });
  const simulateFights = (count: number) => {
    for (let i = 0; i < count; i++) simulate(i);
  };

  setSkillTrees(SKILL_TREES);
  let frames = 0;
  const playFights = () => {
    // Starts again in each run, so that the count covers one run, like the median time it divides.
    frames = 0;
    for (let i = 0; i < 10; i++) frames += playFight(createFight(`${i}`, createEvenTeams(i))).seconds * 60;
  };

  const { time } = medianTimes({ time: () => simulateFights(FIGHT_COUNT) });
  const memoryGrowth = heapGrowthOf(() => simulateFights(100_000));
  // The left operand is evaluated first, so `frames` is already counted when the division reads
  // it.
  const frameTime = medianTimes({ played: playFights }).played / frames;

  const outcomes = Array.from({ length: FIGHT_COUNT }, (_, i) => summarizeOutcome(simulate(i)));
  const checksum = createHash('sha256').update(outcomes.join('\n')).digest('hex').slice(0, 12);
  return [
    limitRow('simulating a whole fight of 5 against 5', time / FIGHT_COUNT, 0.2),
    limitRow('Memory kept after 100,000 fights', memoryGrowth, 100, 'KB'),
    limitRow('a frame of a fight: simulation, behaviour trees and battlefield', frameTime, 0.5),
    { what: 'Checksum of the results', measured: checksum, goal: 'changes only if the battle rules change', ok: true },
  ];
}
