/*
 * Opens the guild war if the unlock check for its module lets the player in.
 */
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildWarModule } from '../war/GuildWarModule';

export function openGuildWar(): void {
  if (UnlockMgr.Ins.checkPass(Module.GuildWar, true).allow) GuildWarModule.Ins.openGuildWar();
}
