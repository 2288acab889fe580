import { findSingleton, singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as AltarProto from '#proxy/AltarProto';

/** Whoever builds the altars keeps here what the server tells of them. */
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
