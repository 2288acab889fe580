import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ChampionProto from '#proxy/ChampionProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { ChampionModule } from './ChampionModule';

/** What the challenges of a tower's floors pay comes with their fights. */
@ProxyRegister
export class ChampionProxy extends proxy(ChampionProto) {
  static get Ins(): ChampionProxy {
    return singleton(ChampionProxy);
  }

  GetChampionInfoRResponse({ info }: ChampionProto.GetChampionInfoR_Champion_S2C): void {
    ChampionModule.Ins.updateInfo(info);
  }

  ChampionInfoPPush({ info }: ChampionProto.ChampionInfoP_Champion_S2C): void {
    ChampionModule.Ins.updateInfo(info);
  }

  ChampionChallengeRResponse({ info }: ChampionProto.ChampionChallengeR_Champion_S2C): void {
    ChampionModule.Ins.updateInfo(info);
  }

  ChampionAchievementRResponse({ info, clientReward }: ChampionProto.ChampionAchievementR_Champion_S2C): void {
    ChampionModule.Ins.leaveTower(info);
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  BuyChallengesRResponse({ challengeInfo, clientCost }: ChampionProto.BuyChallengesR_Champion_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(undefined, clientCost);
    ChampionModule.Ins.updateChallengeInfo(challengeInfo);
  }
}
