import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { BaseView } from '#core/view/BaseView';
import { GuildModuleEventType as Event, GuildModule } from './GuildModule';

/** Closes all views with one message if the player loses the guild membership while `view` is open. */
export function closeWhenNotMember(view: BaseView): void {
  const { Ins } = GuildModule;
  // Views for founding a guild are open before the player is a member.
  if (!Ins.isJoinGuild()) return;
  view.listen(Ins, Event.GetPlayerGuildRResponse, () => {
    if (!Ins.playerGuild || Ins.isJoinGuild()) return;
    UIMgr.Ins.closeAllViewAndPanel();
    PopMgr.Ins.show('您已离开联盟');
  });
}
