import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ReplacementProto from '#proxy/ReplacementProto';
import { EntityDataParser } from '../entity/EntityDataParser';

/** Exchanges a hero for another. Whoever asks hears the answer by a function in the cache arguments. */
@ProxyRegister
export class ReplacementProxy extends proxy(ReplacementProto) {
  static get Ins(): ReplacementProxy {
    return singleton(ReplacementProxy);
  }

  ReplaceHeroRResponse({ clientCost }: ReplacementProto.ReplaceHeroR_Replacement_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(undefined, clientCost);
  }

  AffirmReplaceHeroRResponse(answer: ReplacementProto.AffirmReplaceHeroR_Replacement_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(answer.clientReward, answer.clientCost, true);
  }
}
