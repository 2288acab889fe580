import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { dateAt } from '#define/days';
import { RefClass } from '#engine/base/ClassUtils';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { CommunityWelfareModule, CommunityWelfareModuleEventType } from './CommunityWelfareModule';

/** When the next official stream begins. Whoever books it is reminded. */
@RefClass
export class LiveSteamGameOffice extends BaseView {
  override skinName = 'communityWelfare/prefabs/LiveSteamOffice';

  override addEvents(): void {
    this.onTap('btn_go', this.book);
    this.listen(CommunityWelfareModule.Ins, CommunityWelfareModuleEventType.StreamUpdate, this.updateView);
  }

  override updateView(): void {
    const { nextStream, isBooked } = CommunityWelfareModule.Ins;
    const date = dateAt(nextStream);
    this.label('lb_time').string = `${date.getUTCMonth() + 1}月${date.getUTCDate()}日 周五 20:00`;
    this.part('btn_go', CommonButtonComponent).string = isBooked ? '已预约' : '预约直播';
    this.part('btn_go', GrayEffect).enabled = isBooked;
    CommunityWelfareModule.Ins.markSeen();
  }

  private book(): void {
    if (CommunityWelfareModule.Ins.isBooked) return;
    CommunityWelfareModule.Ins.bookStream();
    PopMgr.Ins.show('预约成功，开播时会提醒你');
  }
}
