import { singleton } from '#extension/base/singleton';
import { proxy } from '#extension/socket/Proxy';
import * as LoginGameProto from '#proxy/LoginGameProto';

export class LoginGameProxy extends proxy(LoginGameProto) {
  static get Ins(): LoginGameProxy {
    return singleton(LoginGameProxy);
  }
}
