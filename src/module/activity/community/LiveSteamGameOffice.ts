/*
 * Shows the date of the official stream and lets the player book it. `CommunityWelfareModule` owns
 * the times and the booking. A tap only calls the module, whose StreamUpdate event then leads back
 * to `updateView` to redraw the button.
 */
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { dateAt } from '#define/days';
import { VIDEO_ACCOUNT } from '#define/HostAccounts';
import { RefClass } from '#engine/base/ClassUtils';
import { GrayEffect } from '#extension/effect/GrayEffect';

import { CommunityWelfareModule, CommunityWelfareModuleEventType } from './CommunityWelfareModule';

/** Page with the start of the next official stream. Players can book it to get a reminder. */
@RefClass
export class LiveSteamGameOffice extends BaseView {
  override readonly skinName = 'communityWelfare/prefabs/LiveSteamOffice';

  override addEvents(): void {
    this.onTap('btn_go', this.onBookTap);
    this.listen(CommunityWelfareModule.Ins, CommunityWelfareModuleEventType.StreamUpdate, this.updateView);
  }

  override updateView(): void {
    const { nextStreamStart, isStreamBooked, isStreaming } = CommunityWelfareModule.Ins;
    const date = dateAt(nextStreamStart);
    // Only the month and day are calculated; the weekday and hour are fixed text. `getUTCMonth`
    // counts from 0, so March gives 2 + 1 = 3.
    this.label('lb_time').string = `${date.getUTCMonth() + 1}月${date.getUTCDate()}日 周五 20:00`;
    this.component('btn_go', CommonButtonComponent).string = isStreaming
      ? '正在直播'
      : isStreamBooked
        ? '已预约'
        : '预约直播';
    this.component('btn_go', GrayEffect).enabled = isStreamBooked && !isStreaming;
    // Must not dispatch StreamUpdate, because this page answers that event with `updateView` and
    // would call itself without end.
    CommunityWelfareModule.Ins.markStreamSeen();
  }

  private onBookTap(): void {
    const { isStreamBooked, isStreaming } = CommunityWelfareModule.Ins;
    if (isStreaming) PopMgr.Ins.show(`打开“${VIDEO_ACCOUNT}”就能观看`);
    else if (!isStreamBooked) {
      CommunityWelfareModule.Ins.bookStream();
      PopMgr.Ins.show('预约成功，开播时游戏里会提醒你');
    }
  }
}
