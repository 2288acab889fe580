import { singleton } from '#extension/base/singleton';
import type { Cache } from '#extension/socket/ProtoInfo';
import { proxy } from '#extension/socket/Proxy';
import * as HeroDermaProto from '#proxy/HeroDermaProto';
import { EntityDataParser } from '../../entity/EntityDataParser';

export class HeroDermaProxy extends proxy(HeroDermaProto) {
  static get Ins(): HeroDermaProxy {
    return singleton(HeroDermaProxy);
  }

  ActiveDermaRResponse({ clientReward, clientCost }: HeroDermaProto.ActiveDermaR_HeroDerma_S2C, [done]: Cache): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, clientCost);
    if (typeof done === 'function') done();
  }
}
