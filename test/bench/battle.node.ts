import { createHash } from 'node:crypto';
import { decideFight } from '#rules/battle/ai/decideFight';
import { readTables } from '#sandbox/tables';
import { endOf, evenMatch } from '../harness/fights';
import { limitRow, medians } from './measure';
import { keptBy } from './memory';

const COUNT = 200;

export default function battle() {
  readTables();
  const matches = Array.from({ length: COUNT }, (_, i) => evenMatch(i));
  const fight = (i: number) => decideFight(matches[i % COUNT], { uuid: `fight ${i}`, maxRound: 30 });
  const fights = (count: number) => {
    for (let i = 0; i < count; i++) fight(i);
  };

  const { time } = medians({ time: () => fights(COUNT) });
  const kept = keptBy(() => fights(100_000));
  const ends = Array.from({ length: COUNT }, (_, i) => endOf(fight(i)));
  const checksum = createHash('sha256').update(ends.join('\n')).digest('hex').slice(0, 12);
  return [
    limitRow('A fight of 5 against 5, decided at once', time / COUNT, 0.5),
    limitRow('Memory kept after 100,000 fights', kept, 100, 'KB'),
    { what: 'Checksum of the results', measured: checksum, goal: 'changes only with the rules', ok: true },
  ];
}
