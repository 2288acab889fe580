/*
 * Passes the server's replies about the leader on to `SummonerModule` and the list of owned skins
 * to `SummonerSkinModule`.
 */
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as SummonerProto from '#proxy/SummonerProto';
import { costHandlers } from '../entity/costHandlers';
import { SummonerModule } from './SummonerModule';
import { SummonerSkinModule } from './SummonerSkinModule';

@ProxyRegister
export class SummonerProxy extends proxy(SummonerProto, {
  ...costHandlers,
  info: (info) => SummonerModule.Ins.updateSummonerInfo(info),
}) {
  static get Ins(): SummonerProxy {
    return singleton(SummonerProxy);
  }

  GetSummonerInfoRResponse({ dermaList }: SummonerProto.GetSummonerInfoR_Summoner_S2C): void {
    // The list replaces all known skins, so a reply without one clears them.
    SummonerSkinModule.Ins.updateSkins(dermaList ?? []);
  }
}
