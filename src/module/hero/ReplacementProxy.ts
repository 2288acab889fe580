import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ReplacementProto from '#proxy/ReplacementProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';

/**
 * Sends requests that exchange a hero for another one. The answer is passed to a callback, which the caller adds to the
 * request's cache arguments.
 */
@ProxyRegister
export class ReplacementProxy extends proxy(ReplacementProto, costHandlers) {
  static get Ins(): ReplacementProxy {
    return singleton(ReplacementProxy);
  }

  AffirmReplaceHeroRResponse(answer: ReplacementProto.AffirmReplaceHeroR_Replacement_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(answer.clientReward);
  }
}
