import { UIMgr } from '#core/manager/UIMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { findSingleton } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';

/** What the hall reads of the league. */
interface War {
  isGameStart(): boolean;
  isAchieve(): boolean;
  getCurPhaseInfo(): { readonly status: Status } | undefined;
  readonly zoneInfo?: { readonly id?: number };
}

/** The guild plays: it has its place in a league whose teams are drawn. */
function isPlaying(war = findSingleton<War>('GuildWarModule')): boolean {
  if (!war?.isGameStart() || !war.isAchieve() || !war.zoneInfo?.id) return false;
  return (war.getCurPhaseInfo()?.status ?? Status.Close) > Status.ZoneMatch;
}

/** The map of the league, or the news of the next one. */
export function openGuildWar(): void {
  if (!UnlockMgr.Ins.checkPass(Module.GuildWar, true).allow) return;
  UIMgr.Ins.openByName(isPlaying() ? 'GuildWarMainView' : 'GuildWarAdvNoticeView', UILayerType.View);
}
