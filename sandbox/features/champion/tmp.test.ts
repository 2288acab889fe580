/*
 * Prints balance figures of the tower for a person to read and asserts nothing. Sampled floors
 * show their configured fight capacity beside a strength summed up from their creeps; sampled made
 * players show the highest floor that a binary search finds for them.
 */
import { test } from 'vitest';
import '#test/harness/playFeature';
import { strengthOf } from '#config/growth/attributes';
import { HeroUtils } from '#config/growth/HeroUtils';
import { ChampionLO } from '#config/tables/challenge';
import { CreepLO } from '#config/tables/creep';
import { wavePlaces } from '#config/wavePlaces';
import { GameServer } from '#sandbox/GameServer';
import { MemoryStore } from '#sandbox/Store';
import { playDays } from '#test/harness/playDays';
import { madeIds } from '../../origins';
import { cardOf } from '../player/card';
import { fightOn, isWon } from './passRecords';

test('x', () => {
  const server = new GameServer({ store: new MemoryStore(), log: console.log, clock: () => Date.now() });
  for (const id of [1, 10, 50, 100, 200, 300]) {
    const row = ChampionLO.get(id)!;
    const real = wavePlaces(row).reduce(
      (s, [c, l, k]) =>
        s + (strengthOf(HeroUtils.getAttributes({ code: CreepLO.get(c)!.heroId, level: l })) * k) / 1000,
      0,
    );
    console.log(id, row.fightCapacity, Math.round(real), row.passReward, row.achievementReward);
  }
  const players = madeIds
    .map((i) => server.world.findPlayer(i))
    .sort((a, b) => a.origin.stage - b.origin.stage)
    .filter((_, i) => i % 15 === 0);
  // The search expects that a player who wins a floor also wins the lower ones. Floor 1 is the
  // result even when it can't be won, as it isn't tried.
  for (const p of players) {
    let [a, b] = [1, 300];
    while (a < b) {
      // Rounds up: with a = 4 and b = 5, rounding down would try 4 again and loop forever.
      const m = (a + b + 1) >> 1;
      if (isWon(fightOn(p, ChampionLO.get(m)!))) a = m;
      else b = m - 1;
    }
    console.log(
      'stage',
      p.origin.stage,
      'floor',
      a,
      'cap',
      cardOf(p).fightCap,
      'foes',
      ChampionLO.get(a)!.fightCapacity,
    );
  }
});
