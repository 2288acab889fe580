/*
 * Applies the server's answers about hero skins to the client's modules. Each handler receives the
 * answer, the cache arguments and the request that was sent, so what the answer doesn't carry,
 * such as the worn skin's code, is read from the request. Rewards go through EntityDataParser,
 * while worn and claimed skins are recorded in HeroModule and HeroDermaModule.
 */
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as HeroDermaProto from '#proxy/HeroDermaProto';
import { costHandlers } from '../../entity/costHandlers';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { HeroModule } from '../HeroModule';
import { HeroDermaModule } from './HeroDermaModule';

@ProxyRegister
export class HeroDermaProxy extends proxy(HeroDermaProto, costHandlers) {
  static get Ins(): HeroDermaProxy {
    return singleton(HeroDermaProxy);
  }

  ActiveDermaRResponse({ clientReward }: HeroDermaProto.ActiveDermaR_HeroDerma_S2C): void {
    EntityDataParser.Ins.applyReward(clientReward);
  }

  WearDermaRResponse(
    _answer: HeroDermaProto.WearDermaR_HeroDerma_S2C,
    _cache: CacheArgs,
    { heroUuid, code: dermaCode }: HeroDermaProto.WearDerma_HeroDerma_C2S,
  ): void {
    const hero = HeroModule.Ins.getHero(heroUuid);
    // Adds a changed copy instead of writing to the record, so code that still holds the old
    // record keeps seeing the old skin. An unknown uuid changes nothing.
    if (hero) HeroModule.Ins.addHero({ ...hero, dermaCode });
  }

  GetDermaStarPointRResponse(
    { clientReward }: HeroDermaProto.GetDermaStarPointR_HeroDerma_S2C,
    _cache: CacheArgs,
    { code = 0 }: HeroDermaProto.GetDermaStarPoint_HeroDerma_C2S,
  ): void {
    EntityDataParser.Ins.applyReward(clientReward);
    HeroDermaModule.Ins.addClaimedSkin(code);
  }
}
