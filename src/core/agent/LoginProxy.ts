/*
 * Provides one shared proxy for the messages of `LoginProto`, without handlers of its own.
 */
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as LoginProto from '#proxy/LoginProto';

@ProxyRegister
export class LoginProxy extends proxy(LoginProto) {
  static get Ins(): LoginProxy {
    return singleton(LoginProxy);
  }
}
