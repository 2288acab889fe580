/*
 * Shows a festival sign-in as a belt of day parcels and keeps the chosen day and the belt's
 * position in step. A tap on a parcel or the end of a scroll leads to scrollToDay, which chooses
 * the day and centres its parcel. Data updates rebuild the rows, but move the belt only if the
 * chosen day has changed.
 */
import { ListEvent } from '#component/list/ListEvent';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { dateAt } from '#define/days';
import { DAY } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollView } from '#engine/scroll/ScrollView';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import './ActView10336RewardItemComp';
import type { ParcelDay } from './ActView10336RewardItemComp';
import { dayRewards } from './festivalDays';
import { signInDays } from './signInDays';
import { withDayChoice } from './withDayChoice';

const CODE = Code.DoubleElevenSignIn;
/** Seconds to scroll a parcel to the middle. */
const SCROLL_TIME = 0.25;

/** Sign-in of a festival. Each day is a parcel on a belt; the one in the middle is selected. */
@RefClass
export class ActView10336 extends withDayChoice(ActivityBasePanel, CODE) {
  override readonly skinName = 'activity/prefabs/views/ActView10336';

  private get dayList(): ScrollerListComponent {
    return this.component('day_list', ScrollerListComponent);
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onRowTap('day_list', ({ day }: ParcelDay) => this.scrollToDay(day));
    this.listen(this.dayList, ListEvent.ScrollEnd, this.snapToDay);
  }

  override updateView(): void {
    // Read before the base update, which may choose another day; the comparison at the end depends
    // on it.
    const previousDay = this._chooseDay;
    super.updateView();
    const { startDt = 0 } = this.info ?? {};
    this.dayList.dataProvider = signInDays(CODE).map((day): ParcelDay => {
      // Day 1 falls on the start itself and day 3 two days later. The UTC getters read the date,
      // and months count from zero, hence the added 1.
      const date = dateAt(startDt + (day.day - 1) * DAY);
      return {
        day: day.day,
        status: day.status,
        hasBegun: day.day <= this._curDay,
        date: `${date.getUTCMonth() + 1}月${date.getUTCDate()}日`,
        rewards: dayRewards(day, (each) => this.claim({ day: each })),
      };
    });
    this.decorateTimer(this.label('lb_time'));
    if (this._chooseDay !== previousDay) this.dayList.scrollToIndex(this._chooseDay - 1);
  }

  override updateInfoByChoose(): void {
    super.updateInfoByChoose();
    this.label('lb_tasks').string = `第${this._chooseDay}天 完成任务福利`;
  }

  private scrollToDay(day: number): void {
    this.choose(day);
    this.dayList.scrollToIndex(day - 1, SCROLL_TIME);
  }

  /** Stops the belt with a parcel in the middle after a drag. */
  private snapToDay(): void {
    // The offset is negative when scrolled to the right. At -620 with parcels 300 wide, about 2.07
    // parcels have passed, which rounds to day 3.
    const scrolledDays = -this.component('day_list', ScrollView).getScrollOffset().x / this.dayList.item!.width;
    const day = Math.round(scrolledDays) + 1;
    // The tolerance keeps a belt that already rests on its day from being scrolled again.
    if (day !== this._chooseDay || Math.abs(scrolledDays + 1 - day) > 0.01) this.scrollToDay(day);
  }
}
