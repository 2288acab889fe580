import { ChampionLO } from '#config/tables/challenge';
import { presentTower } from '#config/towers';
import { CHALLENGES_FOR_SALE } from '#define/Champion';
import { Json } from '#extension/collection/Json';
import { SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import * as ChampionProto from '#proxy/ChampionProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { buyToday } from '#sandbox/common/buyToday';
import { happened } from '#sandbox/common/deeds';
import { grant } from '#sandbox/common/trade';
import { ErrorCode, Refusal } from '#sandbox/core/ErrorCode';
import { feature } from '#sandbox/core/Feature';
import { TowerError } from '#sandbox/refusals/champion';
import { replay } from '../battle/fights';
import { cardOf } from '../player/card';
import { isModuleOpen } from '../player/unlocks';
import { rankBy } from '../ranking/rankings';
import { bestOn, fightOn, isWon, notePass } from './passRecords';
import { challengeInfo, floorsPassed, loseChallenge, towerInfo, towerState } from './tower';

rankBy(Ranking.RankingTypeChampion, floorsPassed, Module.Champion);

feature(ChampionProto, {
  GetChampionInfo: ({ player }) => ({ info: towerInfo(player) }),

  ChampionChallenge({ player }, { id = 0 }) {
    if (!isModuleOpen(player, Module.Champion)) throw new Refusal(TowerError.Locked);
    const own = towerState(player);
    const floor = ChampionLO.get(own.id);
    if (!floor || id !== own.id) throw new Refusal(TowerError.OtherFloor);
    if (own.count < 1) throw new Refusal(TowerError.NoChallenge);
    happened(player, Deed.ChampionTimes);
    const fight = fightOn(player, floor);
    const hasWon = isWon(fight);
    const clientReward = hasWon ? grant(player, Json.parse(floor.passReward) ?? []) : undefined;
    if (hasWon) {
      own.id++;
      notePass(player, floor.id, fight);
    } else loseChallenge(player);
    player.tell(SBattleInfoP_Battle_S2C, { ...fight, clientReward });
    return { info: towerInfo(player) };
  },

  ChampionAchievement({ player }, { id = 0 }) {
    const own = towerState(player);
    if (id <= own.rewardedId) throw new Refusal(TowerError.ChestOpened);
    const [, last] = presentTower(own.rewardedId);
    if (id !== last || own.id <= last) throw new Refusal(TowerError.ChestShut);
    own.rewardedId = last;
    return { clientReward: grant(player, Json.parse(ChampionLO.get(last)?.achievementReward) ?? []) };
  },

  BuyChallenges({ player }, { num = 0, buyTimes = 0 }) {
    const own = towerState(player);
    const offer = { moduleId: Module.Champion, most: CHALLENGES_FOR_SALE, bought: own.buyTimes };
    const clientCost = buyToday(player, offer, { num, done: buyTimes });
    own.buyTimes += num;
    own.count += num;
    return { challengeInfo: challengeInfo(player), clientCost };
  },

  GetPassRecords({ player: { world } }, { id = 0 }) {
    const floor = ChampionLO.get(id);
    if (!floor) throw new Refusal(ErrorCode.DamagedRequest);
    const records = bestOn(world, floor).map(({ playerId, fightCap, uuid }) => ({
      baseInfo: { ...cardOf(world.findPlayer(playerId)), fightCap },
      uuid,
    }));
    return { records };
  },

  GetPassBattle({ player: { world } }, { uuid = '' }) {
    const battle = replay(world, uuid);
    if (!battle) throw new Refusal(ErrorCode.NoSuchFight);
    return { battle };
  },
});
