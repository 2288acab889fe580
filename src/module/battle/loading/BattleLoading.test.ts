import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/register';
import { Label } from '#engine/text/Label';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BattleLoading } from './BattleLoading';
import { battleLoading } from './loadingScene';

let play: ViewHarness;
let done: number;
let loading: BattleLoading;

beforeEach(() => {
  play = createViewHarness();
  done = 0;
  loading = new BattleLoading();
  loading.init(play.add(battleLoading()));
  loading.initRunData(() => done++);
  loading.show();
});
afterEach(() => play.end());

const percent = () => Number.parseInt(play.find('percentText').getComponent(Label)!.string, 10);

test('the bar moves by itself, follows the loading progress, and calls back after it was shown full', () => {
  play.step(1);
  const crept = percent();
  expect(crept).toBeGreaterThan(20);
  loading.progress = 0.8;
  play.step(0.1);
  expect(percent()).toBeGreaterThan(crept + 20);
  play.step(60);
  expect([percent(), done]).toEqual([84, 0]);
  loading.progress = 1;
  play.step(0.3);
  expect([percent(), done]).toEqual([100, 0]);
  play.step(0.3);
  expect(done).toBe(1);
  loading.dispose();
  expect(done).toBe(1);
});

test('the callback is also called if the player leaves early', () => {
  play.step(1);
  loading.dispose();
  play.step(5);
  expect(done).toBe(1);
});
