import { beforeAll, expect, test } from 'vitest';
import { SKILL_TREES } from '#content/skills/index';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { readTables } from '#sandbox/core/tables';
import { foodLeft, incomeOf, longestStagnation, type PlanName, playPlan } from '#test/harness/progressPlans';

// Takes several seconds. They don't matter here, because the browser tests take longer anyway. `npm run bench -- month`
// runs all plans.

beforeAll(() => {
  readTables();
  setSkillTrees(SKILL_TREES);
});

test.each<PlanName>(['stage with everything', 'stage with the campaign alone'])(
  'two weeks go as planned: %s',
  (name) => {
    const { plays, measured, range, isRight } = playPlan(name);
    expect(isRight, `${measured} should be in the range from ${range.join(' to ')}`).toBe(true);
    for (const play of plays) {
      expect(longestStagnation(play), 'days without a passed stage, a rank or a star').toBeLessThanOrEqual(3);
      expect(foodLeft(play), 'days of unused food').toBeLessThan(0.1);
    }
    // Rewards that come only once or twice a week vary more, because they are random.
    const outsideBudget = incomeOf(plays).filter(({ share, luck }) => Math.abs(share - 1) > Math.max(0.2, luck));
    expect(outsideBudget, 'income relative to the budget').toEqual([]);
  },
);
