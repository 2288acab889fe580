import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { BaseView } from '#core/view/BaseView';
import { GuildModuleEventType as Event, GuildModule } from './GuildModule';

/** Whoever is no member any more while such a view is open hears so once, and is home again. */
export function leaveWithGuild(view: BaseView): void {
  const { Ins } = GuildModule;
  // Those who found a guild have none yet.
  if (!Ins.isJoinGuild()) return;
  view.listen(Ins, Event.GetPlayerGuildRResponse, () => {
    if (!Ins.playerGuild || Ins.isJoinGuild()) return;
    UIMgr.Ins.closeAllViewAndPanel();
    PopMgr.Ins.show('您已离开联盟');
  });
}
