import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as DailyFortressProto from '#proxy/DailyFortressProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { DailyFortressModule } from './DailyFortressModule';

@ProxyRegister
export class DailyFortressProxy extends proxy(DailyFortressProto) {
  static get Ins(): DailyFortressProxy {
    return singleton(DailyFortressProxy);
  }

  GetDailyFortressInfoRResponse({ info }: DailyFortressProto.GetDailyFortressInfoR_DailyFortress_S2C): void {
    DailyFortressModule.Ins.updateInfo(info);
  }

  ChallengeRResponse({ info }: DailyFortressProto.ChallengeR_DailyFortress_S2C): void {
    DailyFortressModule.Ins.updateInfo(info);
  }

  SweepRResponse({ info, clientReward }: DailyFortressProto.SweepR_DailyFortress_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
    DailyFortressModule.Ins.updateInfo(info);
  }

  BuyTimesRResponse({ info, clientCost }: DailyFortressProto.BuyTimesR_DailyFortress_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(undefined, clientCost);
    DailyFortressModule.Ins.updateInfo(info);
  }
}
