import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/registerComponents';
import { Label } from '#engine/text/Label';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BattleLoading } from './BattleLoading';
import { battleLoadingScene } from './loadingScene';

let harness: ViewHarness;
let doneCalls: number;
let loading: BattleLoading;

beforeEach(() => {
  harness = createViewHarness();
  doneCalls = 0;
  loading = new BattleLoading();
  loading.init(harness.add(battleLoadingScene()));
  loading.initRunData(() => doneCalls++);
  loading.show();
});
afterEach(() => harness.end());

const getShownPercent = () => Number.parseInt(harness.find('percentText').getComponent(Label)!.string, 10);

test('the progress bar moves by itself, follows the loading progress, and runs the callback after the full bar was shown', () => {
  harness.step(1);
  const initialPercent = getShownPercent();
  expect(initialPercent).toBeGreaterThan(20);
  loading.progress = 0.8;
  harness.step(0.1);
  expect(getShownPercent()).toBeGreaterThan(initialPercent + 20);
  harness.step(60);
  expect([getShownPercent(), doneCalls]).toEqual([84, 0]);
  loading.progress = 1;
  harness.step(0.3);
  expect([getShownPercent(), doneCalls]).toEqual([100, 0]);
  harness.step(0.3);
  expect(doneCalls).toBe(1);
  loading.dispose();
  expect(doneCalls).toBe(1);
});

test('the callback is also called if the player leaves early', () => {
  harness.step(1);
  loading.dispose();
  harness.step(5);
  expect(doneCalls).toBe(1);
});
