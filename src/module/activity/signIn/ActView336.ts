import { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { toRules } from '../../common/help/toRules';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import './ActView10336TaskComp';
import { ActView336ItemComp, ActView336ItemCompEvent } from './ActView336ItemComp';
import './ActView336RewardComp';
import { dayRewards, dayTasks, FESTIVAL_HELP } from './festivalDays';
import { claimableDay, dataOf, signInDays } from './signInDays';

const CODE = Code.HalloweenSignIn;

/** Seven pumpkins with somebody in each: whoever does a night's work lights its lamp. */
@RefClass
export class ActView336 extends ActivityBaseView<Code.HalloweenSignIn> {
  override skinName = 'activity/prefabs/views/ActView336';
  override code = CODE;

  private _curDay = 0;
  /** What the player looks at; it stays when a day begins. */
  private _chooseDay = 0;

  private get pumpkins(): ActView336ItemComp[] {
    return this.getElm('pumpkinLayer')!.getComponentsInChildren(ActView336ItemComp);
  }

  override initRunData(...wish: Parameters<ActivityBaseView['initRunData']>): void {
    super.initRunData(...wish);
    this._chooseDay = 0;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_help', toRules({ content: FESTIVAL_HELP }));
    this.pumpkins.forEach((pumpkin, i) => {
      this.listen(pumpkin, ActView336ItemCompEvent.clickEvent, () => this.choose(i + 1));
    });
  }

  override updateView(): void {
    this._curDay = dataOf(CODE).day;
    this.label('cur_dayLb').string = `当前: 第${this._curDay}日`;
    this.decorateTitleImg(this.sprite('img_title'));
    this.choose(this._chooseDay || claimableDay(CODE) || this._curDay);
  }

  updateInfoByChoose(): void {
    this.updateTask();
    this.updateReward();
  }

  updateTask(): void {
    this.part('taskNode', ListView).dataProvider = dayTasks(CODE, this._chooseDay);
  }

  private updateReward(): void {
    const day = signInDays(CODE)[this._chooseDay - 1];
    this.part('reward_list', ListView).dataProvider = day ? dayRewards(day, (each) => this.claim({ day: each })) : [];
  }

  private choose(day: number): void {
    this._chooseDay = day;
    signInDays(CODE).forEach((each, i) => {
      this.pumpkins[i].show(each, each.day === day);
    });
    this.updateInfoByChoose();
  }
}
