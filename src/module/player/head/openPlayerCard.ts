import { JumpMgr } from '#core/jump/JumpMgr';
import { PlayerModule } from '../PlayerModule';

/**
 * Opens the card of another player, or the player's own profile. Does nothing if the id is 0, for example for guilds.
 */
export function openPlayerCard(playerId = 0): void {
  if (!playerId) return;
  if (playerId === PlayerModule.Ins.playerInfo?.playerId) JumpMgr.Ins.jumpTo('PlayerInfoPanel');
  else JumpMgr.Ins.jumpTo('OtherPlayerInfoPanel', playerId);
}
