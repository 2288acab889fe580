import type { SpriteFrame } from '#engine/assets/SpriteFrame';
import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import type { Sprite } from '#engine/sprite/Sprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RedDot: RedDot;
  }
}

const pulseSeconds = 0.4;
const pulseGrowth = 0.28;
const smallScale = 0.5;

/** Red dots that have just appeared. Only the first one is animated. */
const pulseQueue: RedDot[] = [];

/**
 * Animates a red dot: it grows for a moment when it appears, and never at the same time as another one. On a yellow
 * button, which is striking enough, it is small and still.
 */
@RefClass
export class RedDot extends Component {
  /** Sprite that the red dot is attached to, such as a button. */
  ground: Sprite | null = null;
  size = 1;
  private seen: SpriteFrame | null = null;
  private isQuiet = false;
  private hasNodded = false;
  /** Seconds since the animation started. */
  private time = 0;

  override update(dt: number): void {
    const { ground, node } = this;
    if (ground && ground.spriteFrame !== this.seen) {
      this.seen = ground.spriteFrame;
      this.isQuiet = /huang(se)?$/.test(this.seen?.name ?? '');
    }
    if (pulseQueue[0] === this) this.animatePulse(dt);
    const scale =
      this.size * (this.isQuiet ? smallScale : 1 + pulseGrowth * Math.sin((Math.PI * this.time) / pulseSeconds));
    if (node.scale !== scale) node.scale = scale;
  }

  protected override attach(): void {
    if (!this.hasNodded) pulseQueue.push(this);
  }

  /** A red dot that disappears with its screen isn't animated again when the screen returns. */
  protected override detach(): void {
    if (!this.hasNodded) this.leave();
    if (!this.node.active) this.hasNodded = false;
  }

  private animatePulse(dt: number): void {
    this.time += dt;
    if (this.time < pulseSeconds && !this.isQuiet) return;
    this.hasNodded = true;
    this.leave();
  }

  private leave(): void {
    this.time = 0;
    pulseQueue.splice(pulseQueue.indexOf(this), 1);
  }
}
