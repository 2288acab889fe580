import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { CommunityWelfareGameClub } from './CommunityWelfareGameClub';
import { CommunityWelfareGameSign } from './CommunityWelfareGameSign';
import { CommunityWelfareGameTask } from './CommunityWelfareGameTask';
import { CommunityWelfareGameVideo } from './CommunityWelfareGameVideo';
import { CommunityWelfareModule } from './CommunityWelfareModule';
import { CommunityWelfarePage } from './CommunityWelfarePage';
import { CommunityWelfarePublic } from './CommunityWelfarePublic';
import { type WelfareTab, WelfareWindow } from './WelfareWindow';

/** Seconds between two checks whether something covers the host's native button. */
const COVER_CHECK_INTERVAL = 0.1;

const isEnabledByHost = (type: PerformType) => () => SDKMgr.Ins.isSwitchOn(type, true);

/** Window with rewards for players who take part in the host platform's community. */
@RefClass
export class CommunityWelfareEntrance extends WelfareWindow {
  override readonly skinName = 'communityWelfare/prefabs/CommunityWelfareEntrance';

  protected readonly tabs: readonly WelfareTab[] = [
    { text: '游戏圈', page: CommunityWelfareGameClub },
    { text: '公众号', page: CommunityWelfarePublic, isVisible: isEnabledByHost(PerformType.CommunityWelfarePublic) },
    { text: '视频号', page: CommunityWelfareGameVideo, isVisible: isEnabledByHost(PerformType.CommunityWelfareVideo) },
    { text: '签到活动', page: CommunityWelfareGameSign, notice: NoticeType.COMMUNITY_WELFARE_SIGN },
    { text: '福利活动', page: CommunityWelfareGameTask, notice: NoticeType.COMMUNITY_WELFARE_TASK },
  ];

  override onOpenAnimationCompleted(): void {
    super.onOpenAnimationCompleted();
    this.addCleanup(() => CommunityWelfareModule.Ins.clubButton.hide());
    this.runEvery(COVER_CHECK_INTERVAL, this._onViewStackChange);
    this._onViewStackChange();
  }

  /** Lets the current page show or hide the host's native button. */
  private _onViewStackChange(): void {
    const page = this.pageStack.getCurView();
    if (page instanceof CommunityWelfarePage) page.updateBtn();
  }

  protected override onPageOpened(index: number): void {
    this.sprite('board').replace(`communityWelfare/ui/board${index}`);
  }
}
