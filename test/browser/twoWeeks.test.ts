import { beforeAll, expect, test } from 'vitest';
import { SKILL_TREES } from '#content/skills/index';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { readTables } from '#sandbox/core/tables';
import { foodLeft, incomeOf, longestStagnation, type PlanName, playPlan } from '#test/harness/progressPlans';

// This file simulates two weeks of the game, which takes several seconds. It is among the browser tests, because slow
// tests are kept there. `npm run bench -- month` checks all `PLANS`.

beforeAll(() => {
  readTables();
  setSkillTrees(SKILL_TREES);
});

test.each<PlanName>(['stage reached with all features', 'stage reached with the campaign alone'])(
  'two weeks go as planned: %s',
  (name) => {
    const { plays, measured, range, isRight } = playPlan(name);
    expect(isRight, `${measured} should be in the range from ${range.join(' to ')}`).toBe(true);
    for (const play of plays) {
      expect(
        longestStagnation(play),
        'longest time in days without a passed stage, a new rank or a new star',
      ).toBeLessThanOrEqual(3);
      expect(foodLeft(play), 'unused food, in days of production').toBeLessThan(0.1);
    }
    // Rewards whose amount differs too much from the budget. Rewards that come only once or twice a week can differ
    // more, because they are random.
    const outsideBudget = incomeOf(plays).filter(({ share, luck }) => Math.abs(share - 1) > Math.max(0.2, luck));
    expect(outsideBudget, 'income relative to the budget').toEqual([]);
  },
);
