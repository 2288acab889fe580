import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as TouchGoldHandProto from '#proxy/TouchGoldHandProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { touchGoldModule } from './touchModule';

@ProxyRegister
export class TouchGoldHandProxy extends proxy(TouchGoldHandProto, {
  ...costHandlers,
  info: (info) => touchGoldModule.Ins.updateInfo(info),
}) {
  static get Ins(): TouchGoldHandProxy {
    return singleton(TouchGoldHandProxy);
  }

  TouchGoldRResponse({ yields, clientReward }: TouchGoldHandProto.TouchGoldR_TouchGoldHand_S2C) {
    EntityDataParser.Ins.applyReward(clientReward);
    touchGoldModule.Ins.onExchange(yields ?? []);
  }
}
