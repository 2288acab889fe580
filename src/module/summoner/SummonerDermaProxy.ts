import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as SummonerDermaProto from '#proxy/SummonerDermaProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { SummonerModule } from './SummonerModule';
import { SummonerSkinModule } from './SummonerSkinModule';

@ProxyRegister
export class SummonerDermaProxy extends proxy(SummonerDermaProto, {
  ...paid,
  info: (info) => SummonerModule.Ins.updateSummonerInfo(info),
}) {
  static get Ins(): SummonerDermaProxy {
    return singleton(SummonerDermaProxy);
  }

  ActiveDermaRResponse({ clientReward }: SummonerDermaProto.ActiveDermaR_SummonerDerma_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward);
  }

  GetDermaStarPointRResponse(message: SummonerDermaProto.GetDermaStarPointR_SummonerDerma_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(message.clientReward);
    SummonerSkinModule.Ins.updateHandbook(message.starPoints ?? []);
  }
}
