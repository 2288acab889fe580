import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { CommonModule } from '#module/common/CommonModule';
import type { GetLoginGameCommonInfoR_LoginGame_S2C } from '#proxy/LoginGameProto';

/** Starts all features with the player's data from the server. */
export function enterGame(data: GetLoginGameCommonInfoR_LoginGame_S2C): void {
  UserCacheMgr.Ins.openPlayer(data.playerInfo?.info?.playerId ?? '');
  ModuleMgr.Ins.init();
  CommonModule.Ins.updatePlayerData(data);
  ModuleMgr.Ins.enterGame();
  CommonModule.Ins.updateModuleData(data);
}
