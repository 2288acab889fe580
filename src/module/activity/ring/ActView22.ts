import { commonProgressBar } from '#component/widget/commonProgressBar';
import { toRecord } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { CommonRewardPreviewView } from '../../common/reward/CommonRewardPreviewView';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ActivityModule } from '../common/ActivityModule';
import type { ActivityAnswer } from '../common/ActivityModuleEventType';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import './LuckyTableItemComp';
import { withPrizeRing } from './withPrizeRing';
import './ShellItem';
import './Submarine';

/** Prize draw: a submarine goes around twelve shells and stops at a prize. */
@RefClass
export class ActView22 extends withPrizeRing(ActivityBaseView<Code.ImmortalTreasure>, Code.ImmortalTreasure) {
  override readonly skinName = 'activity/prefabs/views/ActView22';
  override isOpaque = true;

  override addEvents(): void {
    super.addEvents();
    this.onTap('progressNode', this.claimStar);
    this.onTap('btn_center', this.bark);
  }

  override updateView(): void {
    super.updateView();
    this.updateProcress();
  }

  /** The starfish dances before its reward appears. */
  override commonRewardHandle(_type: unknown, [, answer]: [unknown, ActivityAnswer]): void {
    const star = this.node('satrCollectNode');
    this.playRewardAnimation(
      answer,
      tween(star).to(0.15, { scale: 1.3, angle: 20 }).to(0.15, { angle: -20 }).to(0.2, { scale: 1, angle: 0 }),
    );
  }

  /** The submarine looks like a dog, so it barks when tapped. */
  private bark(): void {
    AudioMgr.Ins.playSound(AudioConfig.BigBark);
    const { runner } = this;
    tween(runner.node).to(0.08, { scale: 1.08 }).to(0.25, { scale: 1 }, { easing: 'outBack' }).start();
  }

  /** Shows the luck points. The player gets one point for each draw. */
  private updateProcress(): void {
    const [maxLuck = 0] = ActivityModule.Ins.getContent(Code.ImmortalTreasure)?.[2] ?? [];
    const luck = this.progress?.luck ?? 0;
    this.node('luck').active = maxLuck > 0;
    this.component('bonus_points_pro_bar', commonProgressBar).init(luck, maxLuck);
    this.label('allProgressNum').string = `${luck}/${maxLuck}`;
    this.node('star_dot').active = luck >= maxLuck;
  }

  /** Claims the reward of the starfish, or shows a preview of the reward while the player has too few luck points. */
  private claimStar(): void {
    const [maxLuck = 0, rewards = []] = ActivityModule.Ins.getContent(Code.ImmortalTreasure)?.[2] ?? [];
    if (this.isBusy) return;
    if ((this.progress?.luck ?? 0) >= maxLuck) this.claim({}, 'progressNode');
    else {
      const entityList = EntityDataLoader.Ins.getRewardList(rewards.map(toRecord));
      UIMgr.Ins.open(CommonRewardPreviewView, UILayerType.View, { entityList, tip: `幸运值达到${maxLuck}可领取` });
    }
  }
}
