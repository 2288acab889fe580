import { findSingleton, singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as EliteArenaProto from '#proxy/EliteArenaProto';

/** Interface of the module that is to store the data of the elite arena. The module doesn't exist yet. */
interface EliteArenaModule {
  updateEltieArenaInfo(info: EliteArenaProto.GetEliteArenaInfoR_EliteArena_S2C): void;
  updateEltieArenaStageInfo(info: EliteArenaProto.StageInfo_EliteArena_S2C | undefined): void;
  updateEltieArenaPlayerInfo(info: EliteArenaProto.PlayerInfo_EliteArena_S2C | undefined): void;
}

const findModule = (): EliteArenaModule | undefined => findSingleton('EliteArenaModule');

@ProxyRegister
export class EliteArenaProxy extends proxy(EliteArenaProto) {
  static get Ins(): EliteArenaProxy {
    return singleton(EliteArenaProxy);
  }

  GetEliteArenaInfoRResponse(info: EliteArenaProto.GetEliteArenaInfoR_EliteArena_S2C): void {
    findModule()?.updateEltieArenaInfo(info);
  }

  EliteArenaStageInfoPPush({ stageInfo }: EliteArenaProto.EliteArenaStageInfoP_EliteArena_S2C): void {
    findModule()?.updateEltieArenaStageInfo(stageInfo);
  }

  EliteArenaPlayerInfoPPush({ playerInfo }: EliteArenaProto.EliteArenaPlayerInfoP_EliteArena_S2C): void {
    findModule()?.updateEltieArenaPlayerInfo(playerInfo);
  }
}
