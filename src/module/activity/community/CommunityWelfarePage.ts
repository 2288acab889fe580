import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { CommunityWelfareModule } from './CommunityWelfareModule';

/** A page of the community window. It stays open even if its activity has ended. */
@RefClass
export class CommunityWelfarePage extends ActivityBaseView<Code.GameCommunityTask> {
  override code = Code.GameCommunityTask;

  protected override get isOver(): boolean {
    return false;
  }

  /** Shows or hides the host's native button for the game club. */
  updateBtn(): void {
    CommunityWelfareModule.Ins.clubButton.coverButton(null);
  }
}
