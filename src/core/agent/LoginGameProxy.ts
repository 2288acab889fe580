import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as LoginGameProto from '#proxy/LoginGameProto';
import { GameMgr } from '../game/GameMgr';

@ProxyRegister
export class LoginGameProxy extends proxy(LoginGameProto) {
  static get Ins(): LoginGameProxy {
    return singleton(LoginGameProxy);
  }

  /**
   * Handles the answer to a ping. An answer without a request means that the server's clock was changed, so the client
   * requests the time again.
   */
  PingRResponse(_message: LoginGameProto.PingR_LoginGame_S2C, [done]: CacheArgs): void {
    if (!done) GameMgr.Ins.syncTime();
  }
}
