import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as SummonerDermaProto from '#proxy/SummonerDermaProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { SummonerModule } from './SummonerModule';
import { SummonerSkinModule } from './SummonerSkinModule';

@ProxyRegister
export class SummonerDermaProxy extends proxy(SummonerDermaProto) {
  static get Ins(): SummonerDermaProxy {
    return singleton(SummonerDermaProxy);
  }

  ActiveDermaRResponse(message: SummonerDermaProto.ActiveDermaR_SummonerDerma_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(message.clientReward, message.clientCost);
  }

  GetDermaStarPointRResponse(message: SummonerDermaProto.GetDermaStarPointR_SummonerDerma_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(message.clientReward);
    SummonerSkinModule.Ins.updateHandbook(message.starPoints ?? []);
  }

  WearDermaRResponse({ info }: SummonerDermaProto.WearDermaR_SummonerDerma_S2C): void {
    SummonerModule.Ins.updateSummonerInfo(info);
  }
}
