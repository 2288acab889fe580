import { commonProgressBar } from '#component/widget/commonProgressBar';
import { SecondAchievementLevelLO } from '#config/tables/task';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { type Tween, tween } from '#engine/tween/Tween';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { UILayerType } from '#extension/view/layers';
import { TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { CommonRewardPreviewView } from '../../common/reward/CommonRewardPreviewView';
import { TaskModule } from '../TaskModule';
import { TaskProxy } from '../TaskProxy';
import { TaskPage } from './TaskPage';

/** Page with the achievements, the achievement level and its reward. */
@RefClass
export class AchievementTaskView extends TaskPage {
  override readonly skinName = 'task/prefabs/view/achievement_task_view';
  protected override readonly type = Type.SecondAchievement;
  private shakeTween: Tween | undefined;

  override addEvents(): void {
    super.addEvents();
    this.onTap('icon', this.claimLevelReward);
    this.addCleanup(() => this.setShaking(false));
  }

  protected override showPoints(): void {
    this._updateTopProgress();
    this._boxRp();
  }

  private _updateTopProgress(): void {
    const info = TaskModule.Ins.secAchInfo;
    if (!info) return;
    const { shownLevel, isComplete, points, goal } = info;
    const isFull = isComplete || points >= goal;
    this.label('cur_level_lb').string = `${shownLevel}`;
    this.label('grade_lb1').string = isComplete
      ? '成就奖励已全部领取！'
      : `距离成就奖励领取还差${Math.max(0, goal - points)}积分`;
    this.label('grade_lb2').string = `成就积分：${points}/${goal}`;
    const bar = this.component('taskProgressBar', commonProgressBar);
    bar.maxValue = isFull ? 1 : goal;
    bar.curValue = isFull ? 1 : points;
    this.node('icon').active = !isComplete;
  }

  /** Updates the icon of the level reward. The icon is grey until the reward can be claimed, and then it hops. */
  private _boxRp(): void {
    const canClaim = TaskModule.Ins.checkAchievementLevelRp();
    this.node('level_reward_rp_img').active = canClaim;
    this.component('icon', GrayEffect).enabled = !canClaim;
    this.setShaking(canClaim);
  }

  private setShaking(isOn: boolean): void {
    if (isOn === (this.shakeTween !== undefined)) return;
    const rewardIcon = this.node('icon');
    this.shakeTween?.stop();
    this.shakeTween = undefined;
    rewardIcon.angle = 0;
    if (!isOn) return;
    const shake = tween(rewardIcon).delay(1).to(0.08, { angle: 8 }).to(0.14, { angle: -7 }).to(0.12, { angle: 0 });
    this.shakeTween = tween(rewardIcon).repeatForever(shake).start();
  }

  private claimLevelReward(): void {
    const level = TaskModule.Ins.getReceiveLevel();
    if (level) TaskProxy.Ins.GetSecondAchievementLevelRewardRequest({ level }, [], this.lockButton('icon'));
    else this.previewNextReward();
  }

  private previewNextReward(): void {
    const { shownLevel = 0 } = TaskModule.Ins.secAchInfo ?? {};
    const entityList = SecondAchievementLevelLO.get(shownLevel + 1)?.rewards;
    if (entityList) UIMgr.Ins.open(CommonRewardPreviewView, UILayerType.View, { entityList });
  }
}
