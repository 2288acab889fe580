import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { CommunityWelfarePage } from './CommunityWelfarePage';
import { showGifts } from './showGifts';

/** What there is in the host's game club. */
@RefClass
export class CommunityWelfareGameClub extends CommunityWelfarePage {
  override skinName = 'communityWelfare/prefabs/CommunityWelfareGameClub';

  protected override get clubButton(): Node | null {
    return this.getElm('btn_go');
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_go', this.missClub);
  }

  override updateView(): void {
    showGifts(this, 'CommunityClubRewards');
  }
}
