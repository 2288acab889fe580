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
    if (this.bonus_btn) this.listen(this.bonus_btn, BtnEventType.OnTouchTap, this.claim);
  }

  updateProgress(): void {
    const { bonus_lb, bonus_points_pro_bar: bar, bonus_btn, bonus_item } = this;
    const { reward, need, points } = CrystalTowerModule.Ins.pointsTarget;
    const missing = Math.max(0, need - points);
    if (bonus_lb) bonus_lb.string = missing > 0 ? `还差<color=#fff2a6>${missing}</color>积分` : '奖励到手！';
    if (bar) {
      bar.maxValue = need;
      bar.curValue = points;
    }
    if (bonus_item) bonus_item.data = reward?.entity ?? null;
    if (!bonus_btn) return;
    if (missing > 0) NoticeMgr.Ins.removeNoticeImg(bonus_btn.node);
    else NoticeMgr.Ins.addNoticeImg(bonus_btn.node);
  }

  /** Claims the reward. If the points don't suffice yet, shows its details instead. */
  private claim(): void {
    const { need, points } = CrystalTowerModule.Ins.pointsTarget;
    if (points < need) this.bonus_item?.onTouch();
    else if (this.bonus_btn) CrystalTowerModule.Ins.claimTarget(this.bonus_btn.lock());
  }
}
