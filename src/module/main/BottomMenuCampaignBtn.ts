import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import { PveEntranceConfig } from '../entrance/PveEntranceConfig';
import { BottomMenuBaseSubBtn } from './BottomMenuBaseSubBtn';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BottomMenuCampaignBtn: BottomMenuCampaignBtn;
  }
}

/** Opens the challenge modes. */
@RefClass
export class BottomMenuCampaignBtn extends BottomMenuBaseSubBtn {
  readonly viewName = 'CommonEntranceView';
  protected readonly noticeType = NoticeType.CampaignMenu;

  get isAvailable(): boolean {
    return PveEntranceConfig.visibleEntries.length > 0 && !UIMgr.Ins.isOpenAndShowed(this.viewName);
  }

  /** Makes the button show the red dots of all challenge modes. */
  override onLoad(): void {
    const { CampaignMenu, PVP_Play, PVE_Play, ArenaMain, Champion, trailBoss, DailyFortress, Canyon } = NoticeType;
    NoticeMgr.Ins.setChildType(PVP_Play, ArenaMain);
    NoticeMgr.Ins.setChildType(PVE_Play, [Champion, trailBoss, DailyFortress, Canyon]);
    NoticeMgr.Ins.setChildType(CampaignMenu, [PVP_Play, PVE_Play]);
  }
}
