/*
 * Checks on a fresh account in a memory store that `transferToHeir` can be called twice with the
 * same heroes.
 */
import { expect, test } from 'vitest';
import { MemoryStore } from '#sandbox/core/Store';
import { GameServer } from '#sandbox/GameServer';
import { openAccount } from '../login/login';
import { transferToHeir } from './formationSlots';
import { addHero, heroesOf } from './rosterOf';

test('a repeated request to swap level and position of two heroes has no effect', () => {
  const player = openAccount(new GameServer({ store: new MemoryStore(), log: () => {} }).world, 1, 'ann');
  const [hero] = heroesOf(player);
  hero.level = 9;
  const heir = addHero(player, hero.code);
  // The first call leaves `hero` on position 0, where the second returns early instead of swapping
  // everything back.
  for (const _ of ['tap', 'again']) transferToHeir(player, hero, heir);
  expect([hero, heir].map(({ level, pos }) => [level, pos])).toEqual([
    [1, 0],
    [9, 1],
  ]);
});
