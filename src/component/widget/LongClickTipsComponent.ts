import { RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LongClickTipsComponent: LongClickTipsComponent;
  }
}

/** Seconds before the tip appears, so that a short tap doesn't show it. */
const TIP_DELAY = 0.2;
/** Seconds in which the tip fills up after it has appeared. */
const FILL_TIME = 0.3;

/** Shows a tip that fills while a finger stays on the node. */
@RefClass
export class LongClickTipsComponent extends BaseComponent {
  tipsImg: GameSprite | null = null;
  /** Picture that gradually appears on top of the tip, to show the progress. */
  progressImg: GameSprite | null = null;
  /** Called when the finger has stayed long enough. */
  onFull: () => void = () => {};
  private heldSeconds = -1;

  override onEnable(): void {
    this.touchStop();
    const { node } = this;
    node.on(TouchEvent.Start, this.touchStart, this);
    node.on(TouchEvent.Hold, this.touchHold, this);
    node.on(TouchEvent.End, this.touchStop, this);
    node.on(TouchEvent.Cancel, this.touchStop, this);
  }

  override onDisable(): void {
    this.touchStop();
    this.node.off(TouchEvent.Start, this.touchStart, this);
    this.node.off(TouchEvent.Hold, this.touchHold, this);
    this.node.off(TouchEvent.End, this.touchStop, this);
    this.node.off(TouchEvent.Cancel, this.touchStop, this);
  }

  override update(dt: number): void {
    if (this.heldSeconds < 0) return;
    this.heldSeconds += dt;
    const ratio = (this.heldSeconds - TIP_DELAY) / FILL_TIME;
    if (this.tipsImg) this.tipsImg.node.active = ratio > 0;
    if (this.progressImg) this.progressImg.fillRange = Math.min(1, Math.max(0, ratio));
  }

  touchStop(): void {
    this.heldSeconds = -1;
    if (this.tipsImg) this.tipsImg.node.active = false;
  }

  private touchStart(): void {
    this.heldSeconds = 0;
  }

  private touchHold(): void {
    if (this.heldSeconds < 0) return;
    this.touchStop();
    this.onFull();
  }
}
