/*
 * Shows how far the player is from the next grade reward, and lets them claim or preview it by
 * tapping the gift. Both the display and the tap read the current grade from ToyMakerModule, so no
 * points are stored here. The owner calls updateGrade after each change of the infos; the icon
 * shakes while the reward is claimable, and both animations stop when the component is disabled.
 */
import type { BaseItem } from '#component/item/BaseItem';
import type { commonProgressBar } from '#component/widget/commonProgressBar';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { ToyMakerModule } from './ToyMakerModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ToyPoints: ToyPoints;
  }
}

/** Progress bar for the points that the player gets for grabs on both machines. A full bar gives a reward. */
@RefClass
export class ToyPoints extends BaseComponent {
  bar: commonProgressBar | null = null;
  gift: GameButton | null = null;
  rewardIcon: BaseItem | null = null;
  private iconTween: Tween<Node> | null = null;

  override onEnable(): void {
    if (this.gift) this.listen(this.gift, BtnEventType.OnTouchTap, this.claimOrPreview);
  }

  override onDisable(): void {
    this.stopRewardIconTween();
    this.stopProgressTween();
  }

  /** Restarts the progress bar's animation from 0. */
  reset(): void {
    this.bar?.reset();
  }

  updateGrade(): void {
    const { bar, rewardIcon } = this;
    const { row, point } = ToyMakerModule.Ins.grade;
    // Without a row there is no grade to work towards, so the whole track is hidden.
    this.node.active = row !== undefined;
    // Stops the old shaking first. Otherwise each update would start another endless tween on the
    // same icon, or leave it shaking after the claim.
    this.stopRewardIconTween();
    if (!row || !bar || !rewardIcon) return;
    bar.maxValue = row.point;
    bar.curValue = point;
    const [type, code, num] = row.rewards?.triples[0] ?? [0, 0, 0];
    rewardIcon.data = { type, code, num };
    if (point >= row.point) this.shake(rewardIcon.node);
  }

  stopProgressTween(): void {
    this.bar?.stopTween();
  }

  stopRewardIconTween(): void {
    this.iconTween?.stop();
    this.iconTween = null;
    // The tween may stop in the middle of a shake, which would leave the icon tilted.
    if (this.rewardIcon) this.rewardIcon.node.angle = 0;
  }

  /** Shakes the reward's icon when the reward can be claimed. */
  private shake(icon: Node): void {
    this.iconTween = tween(icon)
      .to(0.1, { angle: 8 })
      .to(0.1, { angle: -8 })
      .to(0.1, { angle: 5 })
      .to(0.1, { angle: 0 })
      .delay(1)
      .repeatForever()
      .start();
  }

  /** Claims the reward, or shows its contents if there aren't enough points yet. */
  private claimOrPreview(): void {
    const { row, point } = ToyMakerModule.Ins.grade;
    if (!row) return;
    // Uses the same condition as the shaking. With 70 of 100 points the preview opens instead, and
    // its tip asks for 30 more.
    if (point >= row.point) ToyMakerModule.Ins.claimGradeReward(this.gift!.lock());
    else
      JumpMgr.Ins.jumpTo('CommonRewardPreviewView', {
        entityList: row.rewards,
        tip: `再得${row.point - point}积分即可领取`,
      });
  }
}
