import { RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';
import { ComponentListener } from '#extension/event/ComponentListener';
import type { Events } from '#extension/event/withEvents';
import { LongTouchEventType } from './widgetEvents';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LongTouchComponent: LongTouchComponent;
  }
}

/** Sends events while a finger is held on the node. A touch that was held doesn't count as a tap. */
@RefClass
export class LongTouchComponent extends ComponentListener<
  Events<LongTouchEventType, Record<LongTouchEventType, [touch: LongTouchComponent]>>
> {
  /** Seconds between two `OnTouching` events. */
  interval = 0.08;
  private isHeld = false;
  private secondsSinceEvent = 0;

  override update(dt: number): void {
    if (!this.isHeld) return;
    this.secondsSinceEvent += dt;
    if (this.secondsSinceEvent < this.interval) return;
    this.secondsSinceEvent = 0;
    this.dispatchEvent(LongTouchEventType.OnTouching, this);
  }

  protected override attach(): void {
    this.node.on(TouchEvent.Hold, this.onHold, this);
    this.node.on(TouchEvent.End, this.onRelease, this);
    this.node.on(TouchEvent.Cancel, this.onRelease, this);
  }

  protected override detach(): void {
    this.node.off(TouchEvent.Hold, this.onHold, this);
    this.node.off(TouchEvent.End, this.onRelease, this);
    this.node.off(TouchEvent.Cancel, this.onRelease, this);
    this.isHeld = false;
  }

  protected override dispose(): void {
    this.clearListeners();
  }

  private onHold(): void {
    this.isHeld = true;
    this.secondsSinceEvent = 0;
    this.dispatchEvent(LongTouchEventType.OnLongTouchStart, this);
  }

  private onRelease(): void {
    this.isHeld = false;
  }
}
