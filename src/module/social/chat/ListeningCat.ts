import type { MixedListComponent } from '#component/list/MixedListComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ListeningCat: ListeningCat;
  }
}

/** Seconds that the cat stays away after a tap. */
const HIDING_TIME = 8;

/** A cat that listens at the lower right corner while no message covers it. A tap chases it away. */
@RefClass
export class ListeningCat extends BaseComponent {
  list: MixedListComponent | null = null;
  button: GameButton | null = null;
  private isVisible = false;
  private isHiding = false;
  private runningTween: Tween | null = null;

  override onLoad(): void {
    this.node.x = this.node.width;
  }

  override onEnable(): void {
    this.runEvery(0.5, this.updateVisibility);
    this.listen(this.button!, BtnEventType.OnTouchTap, this.runAway);
  }

  private updateVisibility(): void {
    const isVisible = !this.isHiding && this.isUncovered;
    if (isVisible === this.isVisible) return;
    this.runningTween?.stop();
    this.runningTween = tween(this.node)
      .to(0.25, { x: isVisible ? 0 : this.node.width }, { easing: isVisible ? 'outBack' : 'inQuad' })
      .start();
    this.isVisible = isVisible;
  }

  private runAway(): void {
    this.isHiding = true;
    this.updateVisibility();
    this.runLater(HIDING_TIME, () => {
      this.isHiding = false;
    });
  }

  /** Whether no message overlaps the cat. */
  private get isUncovered(): boolean {
    const { width, height, parent } = this.node;
    const { x, y } = parent!.toWorld(-width / 2, height / 2);
    return this.list!.content!.children.every((row) => {
      const corner = row.toWorld((1 - row.anchorX) * row.width, -row.anchorY * row.height);
      return corner.y > y || corner.x < x;
    });
  }
}
