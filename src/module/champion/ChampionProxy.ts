import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import * as ChampionProto from '#proxy/ChampionProto';
import { awaitFight } from '../battle/awaitFight';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { ChampionModule } from './ChampionModule';

/** Requests and answers for the cats' towers. The reward of a challenge arrives together with the fight. */
@ProxyRegister
export class ChampionProxy extends proxy(
  ChampionProto,
  {
    ...costHandlers,
    info: (info) => ChampionModule.Ins.updateInfo(info),
    challengeInfo: (info) => ChampionModule.Ins.updateChallengeInfo(info),
  },
  {
    info: (proxy, done) => proxy.GetChampionInfoRequest([], done),
    challengeInfo: (proxy, done) => proxy.GetChampionInfoRequest([], done),
    ChampionChallengeR: awaitFight(Battle.EBattleTypeChampion),
  },
) {
  static get Ins(): ChampionProxy {
    return singleton(ChampionProxy);
  }

  ChampionAchievementRResponse(
    { clientReward }: ChampionProto.ChampionAchievementR_Champion_S2C,
    _cache: CacheArgs,
    { id = 0 }: ChampionProto.ChampionAchievement_Champion_C2S,
  ): void {
    ChampionModule.Ins.onChestOpened(id);
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }
}
