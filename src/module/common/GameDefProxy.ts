import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GameDefProto from '#proxy/GameDefProto';

@ProxyRegister
export class GameDefProxy extends proxy(GameDefProto) {
  static get Ins(): GameDefProxy {
    return singleton(GameDefProxy);
  }
}
