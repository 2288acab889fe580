import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { CommunityWelfarePage } from './CommunityWelfarePage';
import { showClubTasks } from './showClubTasks';

/** What a visit to the community brings, each day anew. */
@RefClass
export class CommunityWelfareGameTask extends CommunityWelfarePage {
  override skinName = 'communityWelfare/prefabs/CommunityWelfareGameTask';

  protected override get clubButton(): Node | null {
    return this.getElm('btn_go');
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_go', this.missClub);
  }

  override updateView(): void {
    showClubTasks(this, Code.GameCommunityTask, '进入游戏圈完成后再来领取');
  }
}
