import { afterEach, beforeEach, expect, test } from 'vitest';
import { pointer } from '#engine/input/Pointer';
import { component, node } from '#engine/layout/kit';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BtnEventType, GameButton } from './GameButton';

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => harness.end());

const addButton = () =>
  harness.add(node('btn', { size: [80, 80], scale: [-1, 1], components: [component('GameButton')] }));

test('a pressed button returns to its scale, even if it is mirrored or the tap has changed it', () => {
  const btn = addButton();
  const button = btn.getComponent(GameButton)!;
  const enlargeButton = () => btn.setScale(1.2);
  button.addListener(BtnEventType.OnTouchStart, () => {});
  harness.tap(btn);
  harness.step(0.3);
  expect([btn.scaleX, btn.scaleY]).toEqual([-1, 1]);

  // On a slow device, the touch may end before the next frame.
  const { x, y } = btn.worldRect();
  pointer.down(x + 9, y + 9);
  pointer.up(x + 9, y + 9);
  harness.step(0.3);
  expect(btn.scaleX).toBe(-1);

  button.addListener(BtnEventType.OnTouchTap, enlargeButton);
  harness.tap(btn);
  harness.step(0.3);
  expect([btn.scaleX, btn.scaleY]).toEqual([1.2, 1.2]);
});

test('touches pass through a button without listeners', () => {
  const taps: string[] = [];
  const [below, above] = [addButton(), addButton()].map((btn) => btn.getComponent(GameButton)!);
  below.addListener(BtnEventType.OnTouchTap, () => taps.push('below'));
  const onTap = () => taps.push('above');
  harness.tap(above.node);
  above.addListener(BtnEventType.OnTouchTap, onTap);
  harness.tap(above.node);
  above.removeListener(BtnEventType.OnTouchTap, onTap);
  harness.tap(above.node);
  expect(taps).toEqual(['below', 'above', 'below']);
});
