import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { SIGN_IN_DAYS } from '#rules/activities/community';
import '../signIn/ActView8Component';
import { ClubPage } from './ClubPage';
import { getClubDays, hasVisitedClub } from './getClubDays';

/** Sign-in page of the community. Each day on which the player visits the game club adds a sock to a washing line. */
@RefClass
export class CommunityWelfareGameSign extends ClubPage {
  override readonly skinName = 'communityWelfare/prefabs/CommunityWelfareGameSign';

  private get nextDay(): number | undefined {
    return getClubDays().find(({ status }) => status === REWARD_STATUS.AVAILABLE)?.code;
  }

  /** Whether the button opens the game club. A visit there is needed before the next day can be claimed. */
  protected override get leadsToClub(): boolean {
    return this.nextDay === undefined && !hasVisitedClub();
  }

  override updateView(): void {
    const days = getClubDays();
    const taken = days.filter(({ status }) => status === REWARD_STATUS.RECEIVED).length;
    const caption = this.nextDay ? '签 到' : this.leadsToClub ? '进入游戏圈' : '明天再来';
    this.component('signList', ScrollerListComponent).dataProvider = days;
    this.label('lb_signCount').string = `已签到${taken}/${SIGN_IN_DAYS}天`;
    this.component('btn_go', CommonButtonComponent).string = caption;
    this.component('btn_go', GrayEffect).enabled = !this.nextDay && !this.leadsToClub;
  }

  protected override onGoTap(): void {
    const id = this.nextDay;
    if (id) this.claim({ id }, 'btn_go');
    else if (this.leadsToClub) super.onGoTap();
  }
}
