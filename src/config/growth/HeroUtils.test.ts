/*
 * Checks the steps that a hero's upgrade button offers: first the choice between level, rank and
 * nothing, then how several heroes share a limited amount of food.
 */
import { beforeAll, expect, test } from 'vitest';
import { readTables } from '#sandbox/core/tables';
import type { EntityTriple } from '../schema/entities';
import { HeroLO, HeroSectionLO } from '../tables/hero';
import { HeroUtils } from './HeroUtils';

beforeAll(() => readTables());

test('offers the next rank if the level is above the maximum of the current rank', () => {
  const [{ code, maxLevel }] = HeroLO.store.getValues();
  const rankMaxLevel = HeroUtils.getHeroMaxLevel(code, 1);
  const maxRank = HeroSectionLO.store.length - 1;
  // Pairs of level and rank. The third has the maximum level of rank 1 at rank 0. In the last, no
  // further rank exists, so nothing is left to buy.
  const kinds = [
    [rankMaxLevel - 1, 1],
    [rankMaxLevel, 1],
    [rankMaxLevel, 0],
    [maxLevel, maxRank],
  ].map(([level, sectionLevel]) => HeroUtils.getNextStep({ code, level, sectionLevel }, maxLevel, () => true).kind);
  expect(kinds).toEqual(['level', 'section', 'section', 'none']);
});

test.each([
  ['together', [1, 1, 1, 1, 1]],
  ['apart', [12, 3, 9, 1, 5]],
])(
  'one upgrade of each hero brings all heroes to about the same level, whether their levels start together or apart: %s',
  (_, levels) => {
    const [{ code }] = HeroLO.store.getValues();
    let food = 100_000;
    const tapUpgrade = (level: number, i: number) => {
      const others = levels.filter((_, other) => other !== i);
      const canPay = (cost: readonly EntityTriple[]) => (cost[0]?.[2] ?? 0) <= food;
      const { upLevel, cost } = HeroUtils.getNextStep({ code, level }, 100, canPay, others);
      food -= cost[0][2];
      // Updates the shared list, so the heroes that follow compare themselves with the new level.
      levels[i] = level + upLevel;
    };
    levels.forEach(tapUpgrade);
    expect(Math.max(...levels) - Math.min(...levels), `${levels}`).toBeLessThanOrEqual(2);
    // Ensures that the levels are not close merely because hardly any food was spent.
    expect(food).toBeLessThan(25_000);
  },
);
