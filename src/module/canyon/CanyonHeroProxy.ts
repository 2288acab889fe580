import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as CanyonHeroProto from '#proxy/CanyonHeroProto';
import { CanyonModule } from './CanyonModule';

@ProxyRegister
export class CanyonHeroProxy extends proxy(CanyonHeroProto) {
  static get Ins(): CanyonHeroProxy {
    return singleton(CanyonHeroProxy);
  }

  GetCanyonHerosRResponse({ heros }: CanyonHeroProto.GetCanyonHerosR_CanyonHero_S2C): void {
    CanyonModule.Ins.setHeroes(heros ?? []);
  }
}
