/*
 * Answers the client's requests about the tower and registers the ranking by passed floors. A
 * challenge checks access, floor and remaining count, simulates the fight at once, and then either
 * pays the reward, advances the floor and records the pass, or uses up a challenge. Chests and
 * purchases change the same saved tower state, while the pass lists take their data from the
 * fights recorded for each floor.
 */
import { ChampionLO } from '#config/tables/challenge';
import { getCurrentTower } from '#config/towers';
import { MAX_CHALLENGES_BOUGHT } from '#define/Champion';
import { Json } from '#extension/collection/Json';
import { SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import * as ChampionProto from '#proxy/ChampionProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { chargeDailyPurchase } from '#sandbox/common/chargeDailyPurchase';
import { countProgress } from '#sandbox/common/taskProgress';
import { grant } from '#sandbox/common/trade';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { TowerError } from '#sandbox/errors/champion';
import { createReplay } from '../battle/fights';
import { baseInfoOf } from '../player/baseInfo';
import { isModuleOpen } from '../player/unlocks';
import { registerPlayerRanking } from '../ranking/rankings';
import { findWeakestPasses, isWon, recordPass, simulateFloorFight } from './passRecords';
import { challengeInfo, countPassedFloors, createTowerInfo, getTowerState, useUpChallenge } from './savedTowerState';

registerPlayerRanking(Ranking.RankingTypeChampion, countPassedFloors, Module.Champion);

handleRequests(ChampionProto, {
  GetChampionInfo: ({ player }) => ({ info: createTowerInfo(player) }),

  ChampionChallenge({ player }, { id = 0 }) {
    if (!isModuleOpen(player, Module.Champion)) throw new RequestError(TowerError.Locked);
    const state = getTowerState(player);
    const floor = ChampionLO.get(state.id);
    // `state.id` is the next floor to beat. Requiring the same id refuses a repeated request after
    // a win, and a missing table entry means that the last floor is passed.
    if (!floor || id !== state.id) throw new RequestError(TowerError.OtherFloor);
    if (state.count < 1) throw new RequestError(TowerError.NoChallenge);
    countProgress(player, TaskSubType.ChampionTimes);
    const fight = simulateFloorFight(player, floor);
    const hasWon = isWon(fight);
    const clientReward = hasWon ? grant(player, Json.parse(floor.passReward) ?? []) : undefined;
    if (hasWon) {
      state.id++;
      // Uses the id of the floor that was fought, because `state.id` has already moved on.
      recordPass(player, floor.id, fight);
    } else useUpChallenge(player);
    player.push(SBattleInfoP_Battle_S2C, { ...fight, clientReward });
    return { info: createTowerInfo(player) };
  },

  ChampionAchievement({ player }, { id = 0 }) {
    const state = getTowerState(player);
    if (id <= state.rewardedId) throw new RequestError(TowerError.ChestOpened);
    // The next chest follows from the last one opened. If that tower ends at floor 10, only id 10
    // is accepted, and only when `state.id` is at least 11.
    const [, last] = getCurrentTower(state.rewardedId);
    if (id !== last || state.id <= last) throw new RequestError(TowerError.ChestShut);
    state.rewardedId = last;
    return { clientReward: grant(player, Json.parse(ChampionLO.get(last)?.achievementReward) ?? []) };
  },

  BuyChallenges({ player }, { num = 0, buyTimes = 0 }) {
    const state = getTowerState(player);
    const offer = { moduleId: Module.Champion, most: MAX_CHALLENGES_BOUGHT, bought: state.buyTimes };
    // Runs before the counters change, so a refused purchase adds no challenges.
    const clientCost = chargeDailyPurchase(player, offer, { num, done: buyTimes });
    state.buyTimes += num;
    state.count += num;
    return { challengeInfo: challengeInfo(player), clientCost };
  },

  GetPassRecords({ player: { world } }, { id = 0 }) {
    const floor = ChampionLO.get(id);
    if (!floor) throw new RequestError(ErrorCode.DamagedRequest);
    // The strength from the recorded fight replaces the player's current one, so it must come
    // after the spread.
    const records = findWeakestPasses(world, floor).map(({ playerId, fightCap, uuid }) => ({
      baseInfo: { ...baseInfoOf(world.findPlayer(playerId)), fightCap },
      uuid,
    }));
    return { records };
  },

  GetPassBattle({ player: { world } }, { uuid = '' }) {
    const battle = createReplay(world, uuid);
    // Fights that dropped out of a floor's list are released, and asking for them ends here.
    if (!battle) throw new RequestError(ErrorCode.NoSuchFight);
    return { battle };
  },
});
