/*
 * Hands the server's replies about the leader's skins to the modules that keep the data: rewards
 * to the entity parser, the leader's state to `SummonerModule` and claimed handbook points to
 * `SummonerSkinModule`.
 */
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as SummonerDermaProto from '#proxy/SummonerDermaProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { SummonerModule } from './SummonerModule';
import { SummonerSkinModule } from './SummonerSkinModule';

@ProxyRegister
export class SummonerDermaProxy extends proxy(SummonerDermaProto, {
  ...costHandlers,
  info: (info) => SummonerModule.Ins.updateSummonerInfo(info),
}) {
  static get Ins(): SummonerDermaProxy {
    return singleton(SummonerDermaProxy);
  }

  ActiveDermaRResponse({ clientReward }: SummonerDermaProto.ActiveDermaR_SummonerDerma_S2C): void {
    EntityDataParser.Ins.applyReward(clientReward);
  }

  /**
   * The skin's code is taken from the request, the third argument. A missing code counts as 0, as
   * it does in `SummonerSkinModule.addSkins`.
   */
  GetDermaStarPointRResponse(
    { clientReward }: SummonerDermaProto.GetDermaStarPointR_SummonerDerma_S2C,
    _cache: CacheArgs,
    { code = 0 }: SummonerDermaProto.GetDermaStarPoint_SummonerDerma_C2S,
  ): void {
    EntityDataParser.Ins.applyReward(clientReward);
    // This also reports a skin update, which refreshes the red dots of an open
    // `SummonerMainPanel`.
    SummonerSkinModule.Ins.addStarPoint(code);
  }
}
