import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ChampionProto from '#proxy/ChampionProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { ChampionModule } from './ChampionModule';

/** What the challenges of a tower's floors pay comes with their fights. */
@ProxyRegister
export class ChampionProxy extends proxy(ChampionProto, {
  ...paid,
  info: (info) => ChampionModule.Ins.updateInfo(info),
  nextInfo: (info) => ChampionModule.Ins.leaveTower(info),
  challengeInfo: (info) => ChampionModule.Ins.updateChallengeInfo(info),
}) {
  static get Ins(): ChampionProxy {
    return singleton(ChampionProxy);
  }

  ChampionAchievementRResponse({ clientReward }: ChampionProto.ChampionAchievementR_Champion_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }
}
