import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { dateAt } from '#define/days';
import { DAY } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { toRules } from '../../common/help/toRules';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import './ActView10336RewardItemComp';
import type { ParcelDay } from './ActView10336RewardItemComp';
import './ActView10336TaskComp';
import { dayRewards, dayTasks, FESTIVAL_HELP } from './festivalDays';
import { claimableDay, dataOf, signInDays } from './signInDays';

const CODE = Code.DoubleElevenSignIn;

/** A parcel comes each day; somebody rides along. */
@RefClass
export class ActView10336 extends ActivityBasePanel<Code.DoubleElevenSignIn> {
  override skinName = 'activity/prefabs/views/ActView10336';
  override code = CODE;

  private _curDay = 0;
  private _chooseDay = 0;

  override initRunData(...wish: Parameters<ActivityBasePanel['initRunData']>): void {
    super.initRunData(...wish);
    this._chooseDay = 0;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('btn_help', toRules({ content: FESTIVAL_HELP }));
    this.onRowTap('day_list', ({ day }: ParcelDay) => this.choose(day));
  }

  override updateView(): void {
    const isFirst = this._chooseDay === 0;
    this._curDay = dataOf(CODE).day;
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
    this.choose(this._chooseDay || claimableDay(CODE) || this._curDay);
    if (isFirst) list.scrollToIndex(Math.max(0, this._chooseDay - 2));
  }

  updateTask(): void {
    this.part('task_list', ListView).dataProvider = dayTasks(CODE, this._chooseDay);
  }

  private choose(day: number): void {
    this._chooseDay = day;
    this.label('lb_tasks').string = `第${day}天 完成任务福利`;
    this.updateTask();
  }
}
