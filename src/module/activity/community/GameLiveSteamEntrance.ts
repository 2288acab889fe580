/*
 * Declares the three tabs of the streaming window and shows today's streamed minutes, while
 * `WelfareWindow` builds the tab bar and opens the pages. The minutes come from the live tasks in
 * `ActivityModule` and are written again whenever its data changes.
 */
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType } from '../common/ActivityModuleEventType';
import { LiveSteamGameOffice } from './LiveSteamGameOffice';
import { LiveSteamGameTask } from './LiveSteamGameTask';
import { LiveSteamInfo } from './LiveSteamInfo';
import { type WelfareTab, WelfareWindow } from './WelfareWindow';

/** Window with rewards for players who stream the game. */
@RefClass
export class GameLiveSteamEntrance extends WelfareWindow {
  override readonly skinName = 'communityWelfare/prefabs/LiveSteamEntrance';

  protected readonly tabs: readonly WelfareTab[] = [
    { text: '直播说明', page: LiveSteamInfo },
    { text: '官方直播', page: LiveSteamGameOffice, notice: NoticeType.LIVE_STEAM_ONCE },
    { text: '直播任务', page: LiveSteamGameTask, notice: NoticeType.makeActivityType(Code.LiveTask) },
  ];

  override addEvents(): void {
    super.addEvents();
    this.listen(ActivityModule.Ins, ActivityModuleEventType.DATA_UPDATE, this.showMinutes);
  }

  override updateView(): void {
    this.showMinutes();
  }

  private showMinutes(): void {
    // The highest `key` of the live tasks counts as the minutes: keys 0, 12 and 12 give 12. The
    // leading 0 is the result if there are no tasks, for which `Math.max()` would return
    // −Infinity.
    const minutes = Math.max(0, ...(ActivityModule.Ins.getData(Code.LiveTask)?.tasks ?? []).map(({ key = 0 }) => key));
    this.label('lb_desc').string = minutes > 0 ? `今天已直播${minutes}分钟` : '今天还没有开播';
  }
}
