import { expect, test } from 'vitest';
import { toEntities } from '#rules/battle/entities';
import { createHeroUnit } from '#rules/battle/fighters';
import { calculateUnitTotals, simulateWithReport } from '#rules/battle/report';
import { readTables } from '#sandbox/core/tables';
import { unitCodeOf } from '#test/harness/fights';
import { heroCode, TRIAL_BOSSES } from './units';

readTables();

/**
 * The best team against each boss of the week, starting with Monday. Heroes are listed from front to back. All teams
 * are equally strong.
 */
const BEST_TEAMS = [
  ['collie_star', 'corgi_cannon', 'poodle_cocoa', 'shiba_ninja', 'dalmatian_reaper'],
  ['collie_bard', 'dalmatian_night', 'corgi_cannon', 'shiba_ninja', 'collie_star'],
  ['collie_star', 'dalmatian_night', 'shiba_ninja', 'corgi_cannon', 'dalmatian_reaper'],
  ['collie_bard', 'dalmatian_reaper', 'shiba_ninja', 'corgi_cannon', 'collie_star'],
  ['collie_star', 'corgi_cannon', 'samoyed_snowball', 'shiba_ninja', 'poodle_cocoa'],
  ['poodle_rose', 'corgi_cannon', 'collie_star', 'retriever_sun', 'shiba_flame'],
  ['samoyed_snow', 'poodle_cocoa', 'collie_bard', 'collie_star', 'bulldog_pirate'],
];
const HERO_LEVEL = 90;

function measureDamage(team: readonly string[], boss: number): number {
  const heroes = team.flatMap(
    (id, i) => createHeroUnit(1101 + i, { code: unitCodeOf(id) + 4, level: HERO_LEVEL, sectionLevel: 6 }) ?? [],
  );
  const bossUnit = createHeroUnit(
    2104,
    { code: heroCode(TRIAL_BOSSES[boss].subType), level: HERO_LEVEL },
    { strength: 650 },
  )!;
  bossUnit.life = bossUnit.lifeMax = 1e9;
  const damages = ['a', 'b', 'c'].map((uuid) => {
    const { rounds } = simulateWithReport(toEntities([{ entities: heroes }, { entities: [bossUnit] }]), {
      uuid,
      maxRound: 8,
    });
    return calculateUnitTotals(rounds).get(bossUnit.entityId)?.taken ?? 0;
  });
  return damages.reduce((sum, value) => sum + value);
}

test('each boss of the week needs a different team, and no team is good against all of them', () => {
  const damageRatios = BEST_TEAMS.map((_, boss) => {
    const damageByTeam = BEST_TEAMS.map((team) => measureDamage(team, boss));
    return damageByTeam.map((value) => value / damageByTeam[boss]);
  });
  for (const [boss, ratios] of damageRatios.entries()) {
    const { name } = TRIAL_BOSSES[boss];
    expect(Math.max(...ratios), `a team for another boss against ${name}`).toBeLessThan(1.02);
    expect(Math.min(...ratios), `the worst team against ${name}`).toBeLessThan(0.85);
  }
  for (const [team] of BEST_TEAMS.entries()) {
    expect(Math.min(...damageRatios.map((ratios) => ratios[team])), `worst result of team ${team}`).toBeLessThan(0.85);
  }
});
