import { singleton } from '#extension/base/singleton';
import { proxy } from '#extension/socket/Proxy';
import * as GameDefProto from '#proxy/GameDefProto';

export class GameDefProxy extends proxy(GameDefProto) {
  static get Ins(): GameDefProxy {
    return singleton(GameDefProxy);
  }
}
