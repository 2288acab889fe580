import { EntityActionType } from '#component/item/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { LogMgr } from '#extension/event/LogMgr';
import { EChatJumpType_Chat_Enum as Jump } from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { PlayerModule } from '../../player/PlayerModule';
import type { ChatLink } from './chatText';
import { joinGuild } from './joinGuild';

/** Opens the target of a chat link. `param` is the link's JSON from the markup. */
export function chatLinkJump(param: string): void {
  try {
    const link: ChatLink = JSON.parse(param);
    if (link[0] === Jump.JumpModule) jumpToModule(link);
    else if (link[0] === Jump.ShowInfo) showInfo(link);
  } catch (error) {
    LogMgr.logError(`Can't open the chat link ${param}:`, error);
  }
}

function showInfo([, id, type]: ChatLink): void {
  if (type === Entity.EEntityTypePlayer) showPlayerDetail(id);
  else if (type === Entity.EEntityTypeGuild) PopMgr.Ins.show('公会详情');
  else if (type === Entity.EEntityTypeMoney || type === Entity.EEntityTypeItem)
    JumpMgr.Ins.jumpTo('ItemDetailView', { data: { code: id, type }, action: EntityActionType.Detial });
}

export function showPlayerDetail(playerId = 0): void {
  if (playerId === 0) return;
  if (playerId === PlayerModule.Ins.playerInfo?.playerId) JumpMgr.Ins.jumpTo('PlayerInfoPanel');
  else JumpMgr.Ins.jumpTo('OtherPlayerInfoPanel', playerId);
}

/** Modules that can't be opened from a chat link. */
const BLOCKED_MODULES: readonly number[] = [Module.TeamExpedition, Module.Mimesis];

function jumpToModule([, id, moduleId]: ChatLink): void {
  const moduleToCheck = moduleId === Module.GuildHall ? Module.Guild : moduleId;
  if (!UnlockMgr.Ins.checkPass(moduleToCheck, true).allow || BLOCKED_MODULES.includes(moduleId)) return;
  if (moduleId === Module.GuildHall) joinGuild(id);
  else if (JumpMgr.Ins.jumpTo(moduleId)) UIMgr.Ins.close('ChatMainPanel');
}
