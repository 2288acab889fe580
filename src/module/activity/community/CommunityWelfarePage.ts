import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { CommunityWelfareModule } from './CommunityWelfareModule';

/** A page of the community's window. */
@RefClass
export class CommunityWelfarePage extends ActivityBaseView<Code.GameCommunityTask> {
  override code = Code.GameCommunityTask;

  /** The page's own button over which the host's one lies now. */
  protected get clubButton(): Node | null {
    return null;
  }

  updateBtn(): void {
    CommunityWelfareModule.Ins.clubButton.follow(this.clubButton);
  }

  /** A tap that reaches our own button tells that the host has none. */
  protected missClub(): void {
    PopMgr.Ins.refuse('游戏圈暂时打不开，请稍后再试');
  }
}
