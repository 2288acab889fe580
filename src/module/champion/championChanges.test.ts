/*
 * Hands testChanges a prepared player, a reader for the client's tower data and two requests that
 * change this data.
 */
import { getTowerState, moveToFloor } from '#sandbox/features/champion/savedTowerState';
import { testChanges } from '#test/harness/testChanges';
import { ChampionModule } from './ChampionModule';
import { ChampionProxy } from './ChampionProxy';

testChanges('the tower', {
  prepare(player) {
    moveToFloor(player, 11);
    // Leaves the first tower's chest closed, so that openChest has one to open.
    getTowerState(player).rewardedId = 0;
  },
  readClientData: () => ChampionModule.Ins.championInfo,
  requests: {
    'challenges are bought': () => ChampionProxy.Ins.BuyChallengesRequest({ num: 2, buyTimes: 0 }),
    'a chest is opened': () => ChampionModule.Ins.openChest(),
  },
});
