import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/registerComponents';
import { button, node, redDot } from '#component/kit';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { GameSprite } from './GameSprite';
import { RedDot } from './RedDot';

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => harness.end());

test('red dots are animated one after another when they appear; on a yellow button they stay small until it turns blue', async () => {
  const names = ['one', 'two', 'three'];
  const root = harness.add(node('root', {}, [button('pay', '升级'), ...names.map((name) => redDot(name, {}, 'pay'))]));
  const payButton = root.find('pay')!.getComponent(GameSprite)!;
  const dots = names.map((name) => root.find(name)!);
  const setDotsActive = (isOn: boolean) => {
    for (const dot of dots) dot.active = isOn;
  };
  /** Steps through 120 frames, and returns for each dot whether it was animated. */
  const findAnimatedDots = () => {
    const animatedFrameCounts = dots.map(() => 0);
    for (let i = 0; i < 120; i++) {
      harness.step();
      const enlargedDots = dots.filter(({ scale }) => scale > 1.01);
      expect(enlargedDots.length).toBeLessThan(2);
      for (const dot of enlargedDots) animatedFrameCounts[dots.indexOf(dot)]++;
    }
    return animatedFrameCounts.map((count) => count > 10);
  };
  setDotsActive(true);
  payButton.source = 'resources/ui/common/btn/common_btn_huangse';
  await harness.waitUntilIdle();
  expect(dots.map(({ scale }) => scale)).toEqual([0.5, 0.5, 0.5]);

  setDotsActive(false);
  payButton.source = 'resources/ui/common/btn/common_btn_lanse';
  await harness.waitUntilIdle();
  setDotsActive(true);
  expect([findAnimatedDots(), findAnimatedDots()]).toEqual([
    [true, true, true],
    [false, false, false],
  ]);
  root.active = false;
  harness.step();
  root.active = true;
  expect(findAnimatedDots()).toEqual([false, false, false]);
  expect(dots[0].getComponent(RedDot)!.size).toBe(1);
});
