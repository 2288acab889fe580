import type { SpriteFrame } from '#engine/assets/SpriteFrame';
import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import type { Sprite } from '#engine/sprite/Sprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RedDot: RedDot;
  }
}

const PULSE_SECONDS = 0.4;
const PULSE_GROWTH = 0.28;
const SMALL_SCALE = 0.5;

/** Red dots that have just appeared. Only the first one is animated. */
const pulseQueue: RedDot[] = [];

/**
 * Makes a red dot grow for a moment when it appears. Only one red dot is animated at a time. Red dots on yellow buttons
 * stay small, because these buttons are striking enough.
 */
@RefClass
export class RedDot extends Component {
  /** Sprite that the red dot is attached to, such as a button. */
  host: Sprite | null = null;
  size = 1;
  private lastHostPicture: SpriteFrame | null = null;
  private isSmall = false;
  private hasPulsed = false;
  /** Seconds since the animation started. */
  private pulseTime = 0;

  override update(dt: number): void {
    const { host, node } = this;
    if (host && host.spriteFrame !== this.lastHostPicture) {
      this.lastHostPicture = host.spriteFrame;
      this.isSmall = /huang(se)?$/.test(this.lastHostPicture?.name ?? '');
    }
    if (pulseQueue[0] === this) this.animatePulse(dt);
    const scale =
      this.size *
      (this.isSmall ? SMALL_SCALE : 1 + PULSE_GROWTH * Math.sin((Math.PI * this.pulseTime) / PULSE_SECONDS));
    if (node.scale !== scale) node.scale = scale;
  }

  protected override attach(): void {
    if (!this.hasPulsed) pulseQueue.push(this);
  }

  /**
   * Removes a waiting red dot from the animation queue. If the dot itself was hidden, and not only its screen, it is
   * animated again when it reappears.
   */
  protected override detach(): void {
    if (!this.hasPulsed) this.leaveQueue();
    if (!this.node.active) this.hasPulsed = false;
  }

  private animatePulse(dt: number): void {
    this.pulseTime += dt;
    if (this.pulseTime < PULSE_SECONDS && !this.isSmall) return;
    this.hasPulsed = true;
    this.leaveQueue();
  }

  private leaveQueue(): void {
    this.pulseTime = 0;
    pulseQueue.splice(pulseQueue.indexOf(this), 1);
  }
}
