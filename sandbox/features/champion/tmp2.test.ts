/*
 * Plays 14 days and prints the floors passed after each, the stages and the income from sources
 * named `champ…`, without asserting anything.
 */
import { test } from 'vitest';
import * as T from '#test/harness/features';
import { incomeOf } from '#test/harness/months';
import { playDays } from '#test/harness/playDays';
import { towerState } from './tower';

test('days', () => {
  const orig = T.Features.prototype.playDay;
  const floors: number[] = [];
  // Has to be in place before `playDays` runs, or `floors` stays empty.
  T.Features.prototype.playDay = function (n) {
    orig.call(this, n);
    floors.push(towerState(n.player).id - 1);
  };
  const play = playDays(14, { seed: 'sunny' });
  console.log(floors.join(' '));
  console.log(play.days.map((d) => d.stage).join(' '));
  console.log(incomeOf([play]).filter((x) => x.what.startsWith('champ')));
}, 600000);
