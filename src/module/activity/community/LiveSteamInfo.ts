/*
 * Leaves the rewards to `showAdvertisedRewards` and the start of a stream to
 * `CommunityWelfareModule`.
 */
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { CommunityWelfareModule } from './CommunityWelfareModule';
import { showAdvertisedRewards } from './showAdvertisedRewards';

/** Page that explains live streaming and its rewards. */
@RefClass
export class LiveSteamInfo extends BaseView {
  override readonly skinName = 'communityWelfare/prefabs/LiveSteamInfo';

  override addEvents(): void {
    this.onTap('btn_go', () => CommunityWelfareModule.Ins.startGameLive());
  }

  override updateView(): void {
    // `CommunityWelfareGameVideo` names the same reward key, so a change of these rewards concerns
    // both pages.
    showAdvertisedRewards(this, 'CommunityVideoRewards');
  }
}
