/*
 * Lists the tasks for streamed minutes and offers a button that starts a stream. The list is left
 * to `showClubTasks`, and the start of the stream to `CommunityWelfareModule`.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { CommunityWelfareModule } from './CommunityWelfareModule';
import { showClubTasks } from './showClubTasks';

/** Page with tasks that reward minutes of live streaming. */
@RefClass
export class LiveSteamGameTask extends ActivityBaseView<Code.LiveTask> {
  override readonly skinName = 'communityWelfare/prefabs/LiveSteamTask';
  override code = Code.LiveTask;

  /**
   * Keeps the page open after its activity has ended, as `CommunityWelfarePage` does.
   */
  protected override get isOver(): boolean {
    return false;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_go', () => CommunityWelfareModule.Ins.startGameLive());
  }

  override updateView(): void {
    showClubTasks(this, Code.LiveTask, '开播后再来领取，时间会自动累计');
  }
}
