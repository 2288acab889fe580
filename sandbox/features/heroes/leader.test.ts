import { expect, test } from 'vitest';
import { HeroUtils } from '#config/growth/HeroUtils';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { MemoryStore } from '#sandbox/core/Store';
import { GameServer } from '#sandbox/GameServer';
import { openAccount } from '../login/login';
import { maxHeroLevelOf, summonerOf } from './leader';
import { heroesOf } from './rosterOf';

test('lowers a saved rank above the current maximum, and uses the level limit of the new rank', () => {
  const player = openAccount(new GameServer({ store: new MemoryStore(), log: () => {} }).world, 1, 'ann');
  const [hero] = heroesOf(player);
  for (const unit of [hero, summonerOf(player)]) Object.assign(unit, { level: 270, sectionLevel: 17 });
  handleSignIn(player);
  expect([HeroUtils.getHeroMaxLevel(hero.code, hero.sectionLevel), maxHeroLevelOf(player)]).toEqual([300, 300]);
});
