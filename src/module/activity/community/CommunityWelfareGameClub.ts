import { RefClass } from '#engine/base/ClassUtils';
import { ClubPage } from './ClubPage';
import { showAdvertisedRewards } from './showAdvertisedRewards';

/** Page with the rewards of the host's game club. */
@RefClass
export class CommunityWelfareGameClub extends ClubPage {
  override readonly skinName = 'communityWelfare/prefabs/CommunityWelfareGameClub';

  override updateView(): void {
    showAdvertisedRewards(this, 'CommunityClubRewards');
  }
}
