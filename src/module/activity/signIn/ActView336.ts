/*
 * Connects the Halloween sign-in page to its pumpkins and reward list. A tap on a pumpkin passes
 * its position, counted from 1, to choose, and updateInfoByChoose redraws pumpkins and rewards
 * from one signInDays result. Both directions rely on the pumpkins being in the order of the days.
 */
import { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { ActView336ItemComp, ActView336ItemCompEvent } from './ActView336ItemComp';
import './ActView336RewardComp';
import { dayRewards } from './festivalDays';
import { signInDays } from './signInDays';
import { withDayChoice } from './withDayChoice';

const CODE = Code.HalloweenSignIn;

/** Halloween sign-in: seven pumpkins with tasks, one for each night. Finished tasks light the lamp of their pumpkin. */
@RefClass
export class ActView336 extends withDayChoice(ActivityBaseView, CODE) {
  override readonly skinName = 'activity/prefabs/views/ActView336';

  private get pumpkins(): ActView336ItemComp[] {
    return this.node('pumpkinLayer').getComponentsInChildren(ActView336ItemComp);
  }

  override addEvents(): void {
    super.addEvents();
    this.pumpkins.forEach((pumpkin, i) => {
      this.listen(pumpkin, ActView336ItemCompEvent.clickEvent, () => this.choose(i + 1));
    });
  }

  override updateView(): void {
    super.updateView();
    this.label('cur_dayLb').string = `当前: 第${this._curDay}日`;
    this.decorateTitleImg(this.sprite('img_title'));
  }

  override updateInfoByChoose(): void {
    super.updateInfoByChoose();
    this.updateReward();
  }

  /**
   * Marks the pumpkin by day number but picks the rewards by position, so the days have to run
   * from 1 without gaps: with _chooseDay 3, the entry with day 3 is marked and index 2 is read.
   * There must be a pumpkin for every entry.
   */
  private updateReward(): void {
    const days = signInDays(CODE);
    days.forEach((day, i) => {
      this.pumpkins[i].show(day, day.day === this._chooseDay);
    });
    // Outside the array this is undefined, which empties the list instead of leaving old rewards
    // in it.
    const day = days[this._chooseDay - 1];
    this.component('reward_list', ListView).dataProvider = day
      ? dayRewards(day, (each) => this.claim({ day: each }))
      : [];
  }
}
