import { createHash } from 'node:crypto';
import { SKILL_TREES } from '#content/skills/index';
import { simulateFight } from '#rules/battle/ai/simulateFight';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { readTables } from '#sandbox/core/tables';
import { createFight, evenMatch, evenTeams, playFight, summarizeOutcome } from '../harness/fights';
import { limitRow, medians } from './measure';
import { heapGrowthOf } from './memory';

const COUNT = 200;

export default function battle() {
  readTables();
  const matches = Array.from({ length: COUNT }, (_, i) => evenMatch(i));
  const fight = (i: number) => simulateFight(matches[i % COUNT], { uuid: `fight ${i}`, maxRound: 30 });
  const fights = (count: number) => {
    for (let i = 0; i < count; i++) fight(i);
  };

  setSkillTrees(SKILL_TREES);
  let frames = 0;
  const playMany = () => {
    frames = 0;
    for (let i = 0; i < 10; i++) frames += playFight(createFight(`${i}`, evenTeams(i))).seconds * 60;
  };

  const { time } = medians({ time: () => fights(COUNT) });
  const kept = heapGrowthOf(() => fights(100_000));
  const frame = medians({ played: playMany }).played / frames;

  const ends = Array.from({ length: COUNT }, (_, i) => summarizeOutcome(fight(i)));
  const checksum = createHash('sha256').update(ends.join('\n')).digest('hex').slice(0, 12);
  return [
    limitRow('simulating a whole fight of 5 against 5', time / COUNT, 0.2),
    limitRow('Memory kept after 100,000 fights', kept, 100, 'KB'),
    limitRow('a frame of a fight: simulation, behaviour trees and battlefield', frame, 0.5),
    { what: 'Checksum of the results', measured: checksum, goal: 'changes only if the battle rules change', ok: true },
  ];
}
