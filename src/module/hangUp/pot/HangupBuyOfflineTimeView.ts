/*
 * Shows the current time limit beside the limit after the next purchase, and starts that purchase
 * on a tap. Everything is derived anew from findTimeLimitOffer, on opening, on module events and
 * each second, so the view keeps no state of its own. An offer can be missing, have a next
 * extension, or have none left, and the display differs for each.
 */
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { TimerManager } from '#core/time/TimerManager';
import { formatRemainingTime } from '#core/time/timeTexts';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import {
  buyTimeLimit,
  findTimeLimitOffer,
  formatHours,
  getMaxPotSeconds,
  type TimeLimitOffer,
} from './findTimeLimitOffer';

/** Sells permanent extensions of the pot's time limit. */
@RefClass
export class HangupBuyOfflineTimeView extends BasePanel {
  override readonly skinName = 'hangup/prefabs/view/hangupBuyOfflineTimeView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_buyTime', this.buy);
    this.listen(HangUpModule.Ins, HangUpModuleEventType.InfoUpdate, this.updateTimeAdd);
    // Updates the offer when an activity has changed. The activity module dispatches `UpdateBtns` for this.
    this.listen(HangUpModule.Ins, HangUpModuleEventType.UpdateBtns, this.updateTimeAdd);
    // The whole view is refreshed, not just the countdown, so an offer that appears or disappears
    // shows within a second.
    this.runEvery(1, this.updateTimeAdd);
  }

  override updateView(): void {
    this.updateTimeAdd();
  }

  private updateTimeAdd(): void {
    const offer = findTimeLimitOffer();
    const next = offer?.next;
    // Without an offer these nodes are hidden and the method stops. With an offer but no next
    // extension, only the arrow and the target tub disappear.
    for (const name of ['tag_curTime', 'btn_buyTime', 'time_left']) this.node(name).active = offer !== undefined;
    for (const name of ['arrow', 'bath_toTime']) this.node(name).active = next !== undefined;
    if (!offer) return;
    // Shows a wide tub once the player has bought all extensions, and a narrow one before.
    this.sprite('tight').source = `hangup/ui/pot/${next ? 'tight' : 'wide'}`;
    const limit = getMaxPotSeconds();
    this.label('lb_curTime').string = formatHours(limit);
    // The extension adds to the present limit: 28800 seconds and an extension of 7200 give 36000.
    // Without a next extension both labels show the same limit.
    this.label('lb_toTime').string = formatHours(limit + (next?.seconds ?? 0));
    const left = offer.endDt - TimerManager.Ins.getServerTime();
    this.label('countdownLb').string = formatRemainingTime(left);
    const button = this.component('btn_buyTime', CommonButtonComponent);
    button.string = buyCaptionOf(next);
    button.color = next?.goods ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
  }

  private buy(): void {
    // Looks the offer up again at the tap instead of using what was last drawn, which can be up to
    // a second old.
    const offer = findTimeLimitOffer();
    if (offer) buyTimeLimit(offer);
  }
}

/**
 * Tells two gray cases apart: nothing left to buy, and an extension whose goods can't be found and
 * so has no price.
 */
function buyCaptionOf(next: TimeLimitOffer['next']): string {
  if (!next) return '已售空';
  return next.goods ? `${next.goods.price_show}元兑换` : '找不到商品信息';
}
