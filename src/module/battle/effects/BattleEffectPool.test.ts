import { expect, test } from 'vitest';
import { CommonEffect, effectOf } from '#rules/battle/effectOf';
import { createViewHarness } from '#test/harness/ViewHarness';
import { BattleEffectPool } from './BattleEffectPool';
import { EffectManager } from './EffectManager';

test("an effect that was destroyed with its scene isn't reused", () => {
  const play = createViewHarness();
  const show = () => {
    const scene = play.add({ name: 'scene' }).addComponent(EffectManager);
    scene.effectLayer = scene.node;
    scene.addEffect(effectOf(CommonEffect.Tap, {}));
    return scene.node;
  };
  show().destroy();
  play.step();
  expect(show().children[0].isValid).toBe(true);
  BattleEffectPool.Ins.clear();
  play.end();
});
