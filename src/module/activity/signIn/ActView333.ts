/*
 * Shows the recruits' sign-in as a pile of days that sways for as long as the view is in use. Each
 * update refills the list and sets the button by whether a day can be claimed; the button then
 * claims that day.
 */
import { ListView } from '#component/list/ListView';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import './ActView333Component';
import { claimableDayOf, signInDays } from './signInDays';

const CODE = Code.NewSignIn;

/** Sign-in of new recruits. The days are a swaying pile that a recruit carries. */
@RefClass
export class ActView333 extends ActivityBaseView<Code.NewSignIn> {
  override readonly skinName = 'activity/prefabs/views/ActView333';
  override code = CODE;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_get', this.claimToday);
    const pile = this.node('gp_content');
    // The first swing starts at the pile's own angle; after that, each full cycle between 1.6 and
    // -1.6 takes 2.2 seconds.
    const swaying = tween(pile)
      .to(1.1, { angle: 1.6 }, { easing: 'inOutSine' })
      .to(1.1, { angle: -1.6 }, { easing: 'inOutSine' })
      .repeatForever()
      .start();
    // The tween repeats forever, so it has to be stopped explicitly when the view is cleaned up.
    this.addCleanup(() => swaying.stop());
  }

  override updateView(): void {
    const next = claimableDayOf(CODE);
    // Reverses the days, so that the first one lies at the bottom of the pile.
    this.component('list', ListView).dataProvider = signInDays(CODE).reverse();
    this.decorateTitleImg(this.sprite('img_title'));
    this.component('btn_get', CommonButtonComponent).string = next ? '领 取' : '明天再来';
    this.component('btn_get', GrayEffect).enabled = next === undefined;
  }

  private claimToday(): void {
    const day = claimableDayOf(CODE);
    // Looks up the day at the tap, so nothing is sent if none can be claimed.
    if (day) this.claim({ day }, 'btn_get');
  }
}
