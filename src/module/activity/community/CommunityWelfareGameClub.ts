import { RefClass } from '#engine/base/ClassUtils';
import { CommunityWelfarePage } from './CommunityWelfarePage';
import { showGifts } from './showGifts';

/** What there is in the host's game club. */
@RefClass
export class CommunityWelfareGameClub extends CommunityWelfarePage {
  override skinName = 'communityWelfare/prefabs/CommunityWelfareGameClub';

  protected override get leadsToClub(): boolean {
    return true;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_go', this.missClub);
  }

  override updateView(): void {
    showGifts(this, 'CommunityClubRewards');
  }
}
