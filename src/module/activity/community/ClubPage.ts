import { PopMgr } from '#core/tip/PopMgr';
import { CommunityWelfareModule } from './CommunityWelfareModule';
import { CommunityWelfarePage } from './CommunityWelfarePage';

/** A page whose button leads to the host's game club: the host lays its own one over it. */
export abstract class ClubPage extends CommunityWelfarePage {
  protected get leadsToClub(): boolean {
    return true;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_go', this.go);
  }

  override updateBtn(): void {
    CommunityWelfareModule.Ins.clubButton.follow(this.leadsToClub ? this.getElm('btn_go') : null);
  }

  /** A tap that reaches our own button tells that the host has none. */
  protected go(): void {
    PopMgr.Ins.refuse('游戏圈暂时打不开，请稍后再试');
  }
}
