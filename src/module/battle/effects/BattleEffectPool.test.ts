/*
 * Checks that the shared pool discards an effect whose node was destroyed with its scene, so that
 * the next scene gets a valid one.
 */
import { expect, test } from 'vitest';
import { CommonEffect, effectOf } from '#rules/battle/effectOf';
import { createViewHarness } from '#test/harness/ViewHarness';
import { BattleEffectPool } from './BattleEffectPool';
import { EffectManager } from './EffectManager';

test("an effect that was destroyed with its scene isn't reused", () => {
  const harness = createViewHarness();
  const showEffect = () => {
    const scene = harness.add({ name: 'scene' }).addComponent(EffectManager);
    scene.effectLayer = scene.node;
    scene.addEffect(effectOf(CommonEffect.Tap, {}));
    return scene.node;
  };
  showEffect().destroy();
  harness.step();
  expect(showEffect().children[0].isValid).toBe(true);
  // The pool is a singleton, so its effects and timer would outlive this test.
  BattleEffectPool.Ins.clear();
  harness.end();
});
