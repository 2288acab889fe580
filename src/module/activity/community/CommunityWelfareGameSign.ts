import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { CLUB_DAYS } from '#rules/activities/community';
import '../signIn/ActView8Component';
import { CommunityWelfarePage } from './CommunityWelfarePage';
import { clubDays, hasVisitedClub } from './clubDays';

/** Each day on which the player looks in at the community leaves a sock on the line. */
@RefClass
export class CommunityWelfareGameSign extends CommunityWelfarePage {
  override skinName = 'communityWelfare/prefabs/CommunityWelfareGameSign';

  private get nextDay(): number | undefined {
    return clubDays().find(({ status }) => status === REWARD_STATUS.AVAILABLE)?.code;
  }

  private get mustVisit(): boolean {
    return this.nextDay === undefined && !hasVisitedClub();
  }

  protected override get clubButton(): Node | null {
    return this.mustVisit ? this.getElm('btn_go') : null;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_go', this.sign);
  }

  override updateView(): void {
    const days = clubDays();
    const reached = days.filter(({ status }) => status !== REWARD_STATUS.UNAVAILABLE).length;
    const caption = this.nextDay ? '签 到' : this.mustVisit ? '进入游戏圈' : '明天再来';
    this.part('signList', ScrollerListComponent).dataProvider = days;
    this.label('lb_signCount').string = `已签到${reached}/${CLUB_DAYS}天`;
    this.part('btn_go', CommonButtonComponent).string = caption;
    this.part('btn_go', GrayEffect).enabled = !this.nextDay && !this.mustVisit;
  }

  private sign(): void {
    const id = this.nextDay;
    if (id) this.claim({ id }, 'btn_go');
    else if (this.mustVisit) this.missClub();
  }
}
