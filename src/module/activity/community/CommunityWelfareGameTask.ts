import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ClubPage } from './ClubPage';
import { showClubTasks } from './showClubTasks';

/** Page with daily tasks for visits to the game club. */
@RefClass
export class CommunityWelfareGameTask extends ClubPage {
  override readonly skinName = 'communityWelfare/prefabs/CommunityWelfareGameTask';

  override updateView(): void {
    showClubTasks(this, Code.GameCommunityTask, '进入游戏圈完成后再来领取');
  }
}
