/*
 * Provides one shared proxy built from the definitions in `UnlockProto` and registers its class.
 */
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as UnlockProto from '#proxy/UnlockProto';

@ProxyRegister
export class UnlockProxy extends proxy(UnlockProto) {
  static get Ins(): UnlockProxy {
    return singleton(UnlockProxy);
  }
}
