/*
 * Shows a poster for a coming festival above a countdown to the next week. updateLb sets both, at
 * each data update and on a repeating timer, so the poster can change while the page is open.
 */
import { ConstLO } from '#config/tables/constant';
import { TimerManager } from '#core/time/TimerManager';
import { nextWeek } from '#define/days';
import { RefClass } from '#engine/base/ClassUtils';
import { ui } from '../common/list/rowElements';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { timeLeftText } from '../common/page/timeLeftText';
import type { ActivityViewData } from '../common/page/withActivity';
import { previewPictureOf } from './previewPictureOf';

/** Days added to the current date, so that the poster changes on Mondays. */
const MONDAY_OFFSET = 2;

/** Poster of next week's festival. */
@RefClass
export class ActView34 extends ActivityBaseView {
  override readonly skinName = 'activity/prefabs/views/ActView34';

  override addEvents(): void {
    super.addEvents();
    this.runEvery(1, this.updateLb);
  }

  override updateView(viewData: ActivityViewData): void {
    super.updateView(viewData);
    // Fills the countdown at once instead of waiting for the timer.
    this.updateLb();
  }

  updaNew(offset: number): void {
    const trailer = ConstLO.value('ActivityTrailer');
    // On the first day after the start, an offset of 2 plus the built-in 5 makes 7 days. With
    // periods of 7 days and several images, that selects the first image.
    const picture = trailer && previewPictureOf(trailer, TimerManager.Ins.getServerTime(), offset);
    // Without a picture the source is emptied, so no path is built from a missing name.
    this.sprite('item1').source = picture ? ui(`34/${picture}`) : '';
  }

  updateLb(): void {
    const now = TimerManager.Ins.getServerTime();
    this.label('lb_time').string = timeLeftText(nextWeek(now) - now);
    this.updaNew(MONDAY_OFFSET);
  }
}
