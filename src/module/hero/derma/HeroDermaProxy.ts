import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as HeroDermaProto from '#proxy/HeroDermaProto';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { paid } from '../../entity/paid';
import { HeroDermaModule } from './HeroDermaModule';

@ProxyRegister
export class HeroDermaProxy extends proxy(HeroDermaProto, paid) {
  static get Ins(): HeroDermaProxy {
    return singleton(HeroDermaProxy);
  }

  ActiveDermaRResponse({ clientReward }: HeroDermaProto.ActiveDermaR_HeroDerma_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward);
  }

  GetDermaStarPointRResponse(message: HeroDermaProto.GetDermaStarPointR_HeroDerma_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(message.clientReward);
    HeroDermaModule.Ins.updateStarPoints(message.starPoints ?? []);
  }
}
