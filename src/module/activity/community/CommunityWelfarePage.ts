import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { CommunityWelfareModule } from './CommunityWelfareModule';

/** A page of the community's window. */
@RefClass
export class CommunityWelfarePage extends ActivityBaseView<Code.GameCommunityTask> {
  override code = Code.GameCommunityTask;

  /** The host's button lies over the page's own one. */
  protected get leadsToClub(): boolean {
    return false;
  }

  updateBtn(): void {
    CommunityWelfareModule.Ins.clubButton.follow(this.leadsToClub ? this.getElm('btn_go') : null);
  }

  /** A tap that reaches our own button tells that the host has none. */
  protected missClub(): void {
    PopMgr.Ins.refuse('游戏圈暂时打不开，请稍后再试');
  }
}
