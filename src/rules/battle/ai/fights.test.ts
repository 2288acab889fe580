import { createHash } from 'node:crypto';
import { beforeAll, expect, test } from 'vitest';
import { EBattleResult_Battle_Enum } from '#proxy/BattleProto';
import { readTables } from '#sandbox/core/tables';
import { createEvenTeams, createEvenUnits, summarizeOutcome } from '#test/harness/fights';
import { toEntities } from '../entities';
import { createLeaderUnit } from '../fighters';
import { damageTotals, simulateWithReport } from '../report';
import { simulateFight } from './simulateFight';

const LEADER = 1196;

beforeAll(readTables);

test('the same fight always ends the same way', () => {
  const outcomes = Array.from({ length: 50 }, (_, i) =>
    summarizeOutcome(simulateFight(createEvenUnits(i), { uuid: `${i}`, maxRound: 30 })),
  );
  expect(outcomes[0]).toMatchInlineSnapshot(`"2,10,0,0,0,0,0,0,70,3896,7182,4612"`);
  expect(createHash('sha256').update(outcomes.join('\n')).digest('hex').slice(0, 12)).toMatchInlineSnapshot(
    `"0686416b2dc8"`,
  );
});

test('a leader starts each round with the next skill, cannot be hit, and loses when all heroes are dead', () => {
  const skills = [5001, 5004, 5002];
  const fightAtLevels = (level: number, enemyLevel: number) => {
    const [ours] = createEvenTeams(7, level);
    const [, theirs] = createEvenTeams(7, enemyLevel);
    ours.entities.add(createLeaderUnit(ours.entities, LEADER, { level, dermaCode: 0, skills }));
    return simulateWithReport(toEntities([ours, theirs]), { uuid: 'led', maxRound: 30 });
  };
  const { rounds } = fightAtLevels(50, 50);
  const first = rounds.map(({ actions: [{ entityId, skillId }] }) => [entityId, skillId]);
  expect(first.length).toBeGreaterThan(skills.length);
  expect(first).toEqual(first.map((_, i) => [LEADER, skills[i % skills.length]]));
  const { dealt, taken } = damageTotals(rounds).get(LEADER)!;
  expect([dealt > 0, taken]).toEqual([true, 0]);
  expect(fightAtLevels(10, 90).outcome.result).toBe(EBattleResult_Battle_Enum.EBattleResultLose);
});
