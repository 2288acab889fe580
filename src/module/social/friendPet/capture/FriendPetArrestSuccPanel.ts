import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';

/** Maximum seconds for the animation to load and play, and seconds until the panel closes by itself. */
const [MAX_ANIMATION_TIME, CLOSE_DELAY] = [4, 5];
/** Height from which the box drops, in pixels. */
const DROP_HEIGHT = 900;

/** Celebrates a capture: a box drops, with the new pet inside. */
@RefClass
export class FriendPetArrestSuccPanel extends BasePanel<{ playerName?: string }> {
  override readonly skinName = 'friendPet/prefabs/friendPetArrestSuccPanel';
  override readonly isCelebration = true;
  override isClickMaskerToClose = false;
  private secondsLeft = 0;
  private timer = 0;

  override updateView({ playerName = '' }: { playerName?: string }): void {
    this.stopTimer(this.timer);
    this.isClickMaskerToClose = false;
    this.label('playerName').string = playerName;
    this.showTexts(false);
    const box = this.component('playerEffect', GameSpine);
    box.play('daiji', true, true);
    tween(box.node).set({ y: DROP_HEIGHT }).to(0.34, { y: 0 }, { easing: 'outBounce' }).start();
    const titleEffect = this.component('bgEffect', GameSpine);
    titleEffect.setCompleteListener(() => this.countDown());
    titleEffect.play('ui_zhuabuchenggong_01', false, true);
    this.component('bgEffect2', GameSpine).play('ui_zhuabuchenggong_02', true, true);
    // Starts the countdown after this time at the latest, because the animation may fail to load.
    this.timer = this.runLater(MAX_ANIMATION_TIME, () => this.countDown());
  }

  private showTexts(isVisible: boolean): void {
    this.node('name_plate').active = isVisible;
    this.node('closeTips').active = isVisible;
  }

  private countDown(): void {
    this.component('bgEffect', GameSpine).setCompleteListener(null);
    this.stopTimer(this.timer);
    this.isClickMaskerToClose = true;
    this.showTexts(true);
    this.component('playerEffect', GameSpine).play('kuqi', true, true);
    this.secondsLeft = CLOSE_DELAY + 1;
    this.tick();
    this.timer = this.runEvery(1, this.tick);
  }

  private tick(): void {
    this.secondsLeft--;
    this.label('closeTips').string = `点击空白区域关闭(${this.secondsLeft}s)`;
    if (this.secondsLeft <= 0) this.closeAutomatically();
  }
}
