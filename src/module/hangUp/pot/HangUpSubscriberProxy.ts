import { GameHooks } from '#core/agent/GameHooks';
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as HangUpSubscriberProto from '#proxy/HangUpSubscriberProto';

/** Tells the server that the host may send the player a message when the pot is full. */
@ProxyRegister
export class HangUpSubscriberProxy extends proxy(HangUpSubscriberProto) {
  static get Ins(): HangUpSubscriberProxy {
    return singleton(HangUpSubscriberProxy);
  }

  constructor() {
    super();
    GameHooks.Ins.subscribe = ({ appId, cchId, openId, templateId }) =>
      this.SubscriberRequest({ appId, cchId, openId, templateId });
  }
}
