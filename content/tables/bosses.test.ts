import { expect, test } from 'vitest';
import { toEntities } from '#rules/battle/entities';
import { createHeroUnit } from '#rules/battle/fighters';
import { damageTotals, simulateWithReport } from '#rules/battle/report';
import { readTables } from '#sandbox/core/tables';
import { unitCodeOf } from '#test/harness/fights';
import { heroCode, TRIAL_BOSSES } from './units';

readTables();

/** For the boss of each weekday, a team that fits that boss, from front to back. All teams are equally strong. */
const TEAMS = [
  ['collie_star', 'corgi_cannon', 'poodle_cocoa', 'shiba_ninja', 'dalmatian_reaper'],
  ['collie_bard', 'dalmatian_night', 'corgi_cannon', 'shiba_ninja', 'collie_star'],
  ['collie_star', 'dalmatian_night', 'shiba_ninja', 'corgi_cannon', 'dalmatian_reaper'],
  ['collie_bard', 'dalmatian_reaper', 'shiba_ninja', 'corgi_cannon', 'collie_star'],
  ['collie_star', 'corgi_cannon', 'samoyed_snowball', 'shiba_ninja', 'poodle_cocoa'],
  ['poodle_rose', 'corgi_cannon', 'collie_star', 'retriever_sun', 'shiba_flame'],
  ['samoyed_snow', 'poodle_cocoa', 'collie_bard', 'collie_star', 'bulldog_pirate'],
];
const LEVEL = 90;

function damage(team: readonly string[], boss: number): number {
  const ours = team.flatMap(
    (id, i) => createHeroUnit(1101 + i, { code: unitCodeOf(id) + 4, level: LEVEL, sectionLevel: 6 }) ?? [],
  );
  const foe = createHeroUnit(2104, { code: heroCode(TRIAL_BOSSES[boss].subType), level: LEVEL }, { strength: 650 })!;
  foe.life = foe.lifeMax = 1e9;
  const fights = ['a', 'b', 'c'].map((uuid) => {
    const { rounds } = simulateWithReport(toEntities([{ entities: ours }, { entities: [foe] }]), { uuid, maxRound: 8 });
    return damageTotals(rounds).get(foe.entityId)?.taken ?? 0;
  });
  return fights.reduce((sum, hurt) => sum + hurt);
}

test('each boss of the week needs a different team, and no team is good against all of them', () => {
  const shares = TEAMS.map((_, boss) => {
    const hurts = TEAMS.map((team) => damage(team, boss));
    return hurts.map((hurt) => hurt / hurts[boss]);
  });
  for (const [boss, others] of shares.entries()) {
    const { name } = TRIAL_BOSSES[boss];
    expect(Math.max(...others), `somebody else's team against ${name}`).toBeLessThan(1.02);
    expect(Math.min(...others), `the worst team against ${name}`).toBeLessThan(0.85);
  }
  for (const [team] of TEAMS.entries()) {
    expect(Math.min(...shares.map((others) => others[team])), `team ${team} at its worst`).toBeLessThan(0.85);
  }
});
