import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as TouchGoldHandProto from '#proxy/TouchGoldHandProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { touchGoldModule } from './touchModule';

@ProxyRegister
export class TouchGoldHandProxy extends proxy(TouchGoldHandProto) {
  static get Ins(): TouchGoldHandProxy {
    return singleton(TouchGoldHandProxy);
  }

  GetTouchGoldInfoRResponse({ info }: TouchGoldHandProto.GetTouchGoldInfoR_TouchGoldHand_S2C): void {
    touchGoldModule.Ins.updateInfo(info);
  }

  TouchGoldRResponse({ info, yields, clientReward, clientCost }: TouchGoldHandProto.TouchGoldR_TouchGoldHand_S2C) {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, clientCost);
    touchGoldModule.Ins.updateInfo(info);
    touchGoldModule.Ins.onExchange(yields ?? []);
  }
}
