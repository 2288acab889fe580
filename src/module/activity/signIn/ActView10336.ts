import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { dateAt } from '#define/days';
import { DAY } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import './ActView10336RewardItemComp';
import type { ParcelDay } from './ActView10336RewardItemComp';
import { choosingDay } from './choosingDay';
import { dayRewards } from './festivalDays';
import { signInDays } from './signInDays';

const CODE = Code.DoubleElevenSignIn;

/** A parcel comes each day; somebody rides along. */
@RefClass
export class ActView10336 extends choosingDay(ActivityBasePanel, CODE) {
  override skinName = 'activity/prefabs/views/ActView10336';

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onRowTap('day_list', ({ day }: ParcelDay) => this.choose(day));
  }

  override updateView(): void {
    const isFirst = this._chooseDay === 0;
    super.updateView();
    const { startDt = 0 } = this.info ?? {};
    const list = this.part('day_list', ScrollerListComponent);
    list.dataProvider = signInDays(CODE).map((day): ParcelDay => {
      const date = dateAt(startDt + (day.day - 1) * DAY);
      return {
        ...{ day: day.day, status: day.status, hasBegun: day.day <= this._curDay },
        date: `${date.getUTCMonth() + 1}月${date.getUTCDate()}日`,
        rewards: dayRewards(day, (each) => this.claim({ day: each })),
      };
    });
    this.decorateTimer(this.label('lb_time'));
    if (isFirst) list.scrollToIndex(Math.max(0, this._chooseDay - 2));
  }

  override updateInfoByChoose(): void {
    super.updateInfoByChoose();
    this.label('lb_tasks').string = `第${this._chooseDay}天 完成任务福利`;
  }
}
