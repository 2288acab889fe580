/*
 * Plays a level-up animation while a number counts from the old level to the new one, then closes
 * itself. Each update stops the running count and the pending close before it starts new ones, so
 * a further level restarts the display time.
 */
import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';
import { MathLabel } from '#extension/component/MathLabel';

const SHOWN_TIME = 0.99;

/**
 * Shows for a moment that the player has reached a new pass level, without blocking touches. If another level is
 * reached meanwhile, the number counts up.
 */
@RefClass
export class ActView123UpLevelView extends BaseView<readonly [newLevel: number, oldLevel: number]> {
  override readonly skinName = 'activity/prefabs/views/ActView123UpLevelView';
  override openSound = AudioConfig.LevelUp;
  override isPlayDefaultCloseSound = false;
  override useDefaultAnimation = false;
  private countTween: Tween<MathLabel> | null = null;
  private closeTimer = 0;

  override init(root: Node): void {
    super.init(root, false);
  }

  override updateView([newLevel, oldLevel]: readonly [number, number]): void {
    this.stopAni();
    const num = this.component('num', MathLabel);
    num.value = oldLevel;
    this.component('spine', GameSpine).play('ui_shengjila', false, true);
    // The count ends after 0.1 + 0.2 = 0.3 seconds, which leaves the new level readable for about
    // 0.69 seconds.
    this.countTween = tween(num).delay(0.1).to(0.2, { tempValue: newLevel }, { easing: 'outCirc' }).start();
    this.closeTimer = this.runLater(SHOWN_TIME, this.close);
  }

  override removeEvents(): void {
    super.removeEvents();
    // Without this, the count and the pending close would outlive a view that was closed early.
    this.stopAni();
  }

  private stopAni(): void {
    this.stopTimer(this.closeTimer);
    this.countTween?.stop();
    this.countTween = null;
  }
}
