import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { BaseView } from '#core/view/BaseView';
import { GuildModuleEventType as Event, GuildModule } from './GuildModule';

/** Closes all views with one message if the player loses the guild membership while `view` is open. */
export function closeWhenNotMember(view: BaseView): void {
  const { Ins } = GuildModule;
  // Does nothing if the player isn't a member yet. This is the case in the views for founding a guild.
  if (!Ins.isJoinGuild()) return;
  view.listen(Ins, Event.GetPlayerGuildRResponse, () => {
    if (!Ins.playerGuild || Ins.isJoinGuild()) return;
    UIMgr.Ins.closeAllViewAndPanel();
    PopMgr.Ins.show('您已离开联盟');
  });
}
