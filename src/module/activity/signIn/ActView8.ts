/*
 * Runs the monthly sign-in page: the list of days, the counter, the sign button and the theft that
 * plays on a claim. updateView derives all of its texts and marks from signInDays and
 * claimableDayOf. A tap on the button goes through sign to claim, and commonRewardHandle uses the
 * day in the request to find the sock that the thief takes.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { tween } from '#engine/tween/Tween';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { helpHandler } from '../../common/help/helpHandler';
import type { ActivityAnswer, ActivityRequest } from '../common/ActivityModuleEventType';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { ActView8Component } from './ActView8Component';
import { claimableDayOf, signInDays } from './signInDays';

/** Monthly sign-in: thirty socks on a washing line. A thief steals one each day. */
@RefClass
export class ActView8 extends ActivityBaseView<Code.DailySignIn> {
  override readonly skinName = 'activity/prefabs/views/ActView8';
  override isOpaque = true;
  override code = Code.DailySignIn;

  private get signList(): ScrollerListComponent {
    return this.component('signList', ScrollerListComponent);
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    // The help text is read from the config when the events are added, not when the button is
    // tapped.
    this.onTap('helpBtn', helpHandler({ content: this.info?.config?.[1] }));
    this.onTap('signBtn', this.sign);
  }

  override updateView(): void {
    const days = signInDays(Code.DailySignIn);
    const claimedDays = days.filter(({ status }) => status === REWARD_STATUS.RECEIVED).length;
    const next = claimableDayOf(Code.DailySignIn);
    this.signList.dataProvider = days;
    this.component('signTips', RichText).string = `签到天数：<color=#fff2a6>${claimedDays}/${days.length}</color>`;
    // Scrolls to the claimable day, or to the last claimed one if none is claimable. With four
    // claimed days, a claimable day 5 gives index 4, and no claimable day gives index 3. Math.max
    // covers a month without claims, where the result would be -1.
    this.signList.scrollToIndex(Math.max(0, (next ?? claimedDays) - 1));
    this.decorateTitleImg(this.sprite('bannerImg'));
    this.decorateTitle(this.label('lb_title'));
    this.component('signBtn', CommonButtonComponent).string = next ? '签 到' : '明天再来';
    this.component('signBtn', GrayEffect).enabled = next === undefined;
    this.node('sign_dot').active = next !== undefined;
  }

  /** The thief jumps for the sock before the reward appears. */
  override commonRewardHandle(_type: unknown, [[request], answer]: [readonly [ActivityRequest], ActivityAnswer]): void {
    const { day } = JSON.parse(request.jsonArgs ?? '{}');
    const row = this.signList.shownComponents.find(
      (each) => each instanceof ActView8Component && each.data.day === day,
    ) as ActView8Component | undefined;
    const thief = this.node('thief');
    // The jump uses relative moves of 150 up and 150 down, so the thief lands where it stood,
    // wherever the layout has pinned it. The last scaleY has to equal the scale in the layout,
    // 1.32, or the thief would change its height with each claim.
    tween(thief)
      .to(0.1, { scaleY: 1.18 }, { easing: 'outQuad' })
      .by(0.2, { y: 150 }, { easing: 'outQuad' })
      .by(0.2, { y: -150 }, { easing: 'inQuad' })
      .to(0.25, { scaleY: 1.32 }, { easing: 'outBack' })
      .start();
    if (!row?.sock) return;
    // Converts a point 100 above the thief's origin into the coordinates of the row, in which the
    // sock moves. Object.values passes the point on as x and y, so it relies on x being the first
    // property. The sock leaves after 0.25 s, just before the thief reaches the top at 0.3 s.
    const { x, y } = row.node.toLocal(...(Object.values(thief.toWorld(0, 100)) as [number, number]));
    this.playRewardAnimation(answer, tween(row.sock).delay(0.25).to(0.3, { x, y, scale: 0.6 }, { easing: 'inQuad' }));
  }

  private sign(): void {
    const day = claimableDayOf(Code.DailySignIn);
    // Asks for the day at the moment of the tap; without a claimable day, the grayed button does
    // nothing.
    if (day) this.claim({ day }, 'signBtn');
  }
}
