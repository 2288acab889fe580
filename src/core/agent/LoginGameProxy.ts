import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as LoginGameProto from '#proxy/LoginGameProto';

@ProxyRegister
export class LoginGameProxy extends proxy(LoginGameProto) {
  static get Ins(): LoginGameProxy {
    return singleton(LoginGameProxy);
  }
}
