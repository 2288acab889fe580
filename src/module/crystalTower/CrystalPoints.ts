/*
 * Displays the points collected towards a reward and lets the player claim it with a button. Both
 * the display and the tap read the current target from `CrystalTowerModule`, so no copy of the
 * points is kept here. The owner has to call `updateProgress`, which lets the main view hold back
 * new points until their animation ends.
 */
import type { BaseItem } from '#component/item/BaseItem';
import type { commonProgressBar } from '#component/widget/commonProgressBar';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { RichText } from '#engine/text/RichText';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { CrystalTowerModule } from './CrystalTowerModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CrystalPoints: CrystalPoints;
  }
}

/** Shows the player's progress towards the next reward for opened crystals. */
@RefClass
export class CrystalPoints extends BaseComponent {
  bonus_lb: RichText | null = null;
  bonus_points_pro_bar: commonProgressBar | null = null;
  bonus_btn: GameButton | null = null;
  bonus_item: BaseItem | null = null;

  override onEnable(): void {
    if (this.bonus_btn) this.listen(this.bonus_btn, BtnEventType.OnTouchTap, this.claimReward);
  }

  updateProgress(): void {
    const { bonus_lb, bonus_points_pro_bar: bar, bonus_btn, bonus_item } = this;
    const { reward, need: neededPoints, points } = CrystalTowerModule.Ins.pointsTarget;
    // Points can exceed the target: with 130 of 100, the missing amount is 0 rather than -30, and
    // the reward counts as reached.
    const missingPoints = Math.max(0, neededPoints - points);
    if (bonus_lb)
      bonus_lb.string = missingPoints > 0 ? `还差<color=#fff2a6>${missingPoints}</color>积分` : '奖励到手！';
    if (bar) {
      bar.maxValue = neededPoints;
      bar.curValue = points;
    }
    if (bonus_item) bonus_item.data = reward?.entity ?? null;
    if (!bonus_btn) return;
    // The notice mark appears under the same condition that lets `claimReward` claim.
    if (missingPoints > 0) NoticeMgr.Ins.removeNoticeImg(bonus_btn.node);
    else NoticeMgr.Ins.addNoticeImg(bonus_btn.node);
  }

  /** Claims the reward. If the points don't suffice yet, shows its details instead. */
  private claimReward(): void {
    // Read again on the tap, because the target may have changed since the bar was last updated.
    const { need: neededPoints, points } = CrystalTowerModule.Ins.pointsTarget;
    if (points < neededPoints) this.bonus_item?.onTouch();
    else if (this.bonus_btn) CrystalTowerModule.Ins.claimTarget(this.bonus_btn.lock());
  }
}
