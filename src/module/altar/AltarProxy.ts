import { findSingleton, singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as AltarProto from '#proxy/AltarProto';

/** Module of the hero altars, which stores the altar data of the server. */
interface HeroAltarModule {
  updateAltartInfo(info: AltarProto.AltarInfo_Altar_S2C): void;
}

@ProxyRegister
export class AltarProxy extends proxy(AltarProto) {
  static get Ins(): AltarProxy {
    return singleton(AltarProxy);
  }

  AltarInfoPPush({ info }: AltarProto.AltarInfoP_Altar_S2C): void {
    if (info) findSingleton<HeroAltarModule>('HeroAltarModule')?.updateAltartInfo(info);
  }
}
