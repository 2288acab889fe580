import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as TouchGoldHandProto from '#proxy/TouchGoldHandProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { touchGoldModule } from './touchModule';

@ProxyRegister
export class TouchGoldHandProxy extends proxy(TouchGoldHandProto, {
  ...paid,
  info: (info) => touchGoldModule.Ins.updateInfo(info),
}) {
  static get Ins(): TouchGoldHandProxy {
    return singleton(TouchGoldHandProxy);
  }

  TouchGoldRResponse({ yields, clientReward }: TouchGoldHandProto.TouchGoldR_TouchGoldHand_S2C) {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward);
    touchGoldModule.Ins.onExchange(yields ?? []);
  }
}
