import { JumpMgr } from '#core/jump/JumpMgr';
import { PlayerModule } from '../PlayerModule';

/** The card of a player, or one's own; nothing for who is none, as a guild. */
export function openPlayerCard(playerId = 0): void {
  if (!playerId) return;
  if (playerId === PlayerModule.Ins.playerInfo?.playerId) JumpMgr.Ins.jumpTo('PlayerInfoPanel');
  else JumpMgr.Ins.jumpTo('OtherPlayerInfoPanel', playerId);
}
