import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ServerBossProto from '#proxy/ServerBossProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { ServerBossModule } from './ServerBossModule';

@ProxyRegister
export class ServerBossProxy extends proxy(ServerBossProto) {
  static get Ins(): ServerBossProxy {
    return singleton(ServerBossProxy);
  }

  GetServerBossInfoRResponse(message: ServerBossProto.GetServerBossInfoR_ServerBoss_S2C): void {
    ServerBossModule.Ins.updateAll(message);
  }

  ChallengeRResponse({ info, ...outcome }: ServerBossProto.ChallengeR_ServerBoss_S2C): void {
    ServerBossModule.Ins.takeOutcome(outcome);
    ServerBossModule.Ins.updateInfo(info);
  }

  BuyTimesRResponse({ info, clientCost }: ServerBossProto.BuyTimesR_ServerBoss_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(undefined, clientCost);
    ServerBossModule.Ins.updateInfo(info);
  }
}
