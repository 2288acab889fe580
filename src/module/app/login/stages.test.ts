import { expect, test } from 'vitest';
import { LoginStageType as Stage } from '#core/agent/LoginStageType';
import { advanceProgress, failureTextOf, progressRangeOf } from './loginStages';

test('the loading bar grows with each login stage, but never beyond it', () => {
  // Leaves out the registration, because it comes before the login although its stage number is higher.
  const stages = Object.values(Stage).filter((stage) => typeof stage === 'number' && stage !== Stage.DoRegister);
  let value = 0;
  for (const stage of stages.map(Number).filter((stageNumber) => !failureTextOf(stageNumber))) {
    const [from, to] = progressRangeOf(stage);
    for (let frame = 0; frame < 600; frame++) {
      const next = advanceProgress(value, stage, frame % 100 === 0 ? 2 : 1 / 60);
      expect(next).toBeGreaterThanOrEqual(value);
      value = next;
    }
    expect(value).toBeGreaterThanOrEqual(from);
    if (stage !== Stage.StartGame) expect(value).toBeLessThan(to);
  }
  expect(value).toBe(1);
});
