import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';

/** Distance in pixels by which an item rises. */
const RISE_DISTANCE = 24;
/** Seconds in which an item rises. */
const RISE_TIME = 0.25;
/** Seconds in which an item becomes opaque. */
const FADE_IN_TIME = 0.12;

export type EntranceListener = (item: Node) => void;

interface RunningAnimation {
  tween: Tween;
  y: number;
  opacity: number;
}

/** Entrance animation of a list: its first items rise into their places, a few at a time. */
export class ItemEntrance {
  onStart: EntranceListener | null = null;
  onComplete: EntranceListener | null = null;
  /** Called when an item's animation was skipped. */
  onSkip: EntranceListener | null = null;
  private readonly animations = new Map<Node, RunningAnimation>();
  private elapsed = 0;
  private count = 0;

  restart(): void {
    this.elapsed = 0;
    this.count = 0;
  }

  /**
   * Counts the seconds since the first item was created, so that items created in later frames still start at their
   * planned time.
   */
  update(dt: number): void {
    this.elapsed += dt;
  }

  play(item: Node, interval: number, groupSize: number): void {
    const { y, opacity } = item;
    const start = Math.floor(this.count++ / Math.max(1, groupSize)) * interval;
    item.y = y - RISE_DISTANCE;
    item.opacity = 0;
    const motion = tween(item)
      .delay(Math.max(0, start - this.elapsed))
      .call(() => this.onStart?.(item))
      .parallel(tween(item).to(RISE_TIME, { y }, { easing: 'outCubic' }), tween(item).to(FADE_IN_TIME, { opacity }))
      .call(() => {
        this.animations.delete(item);
        this.onComplete?.(item);
      })
      .start();
    this.animations.set(item, { tween: motion, y, opacity });
  }

  /**
   * Whether an item is already rising to this position. If so, the animation isn't restarted when the item shows
   * another entry.
   */
  isMovingTo(item: Node, { x, y }: Point): boolean {
    return item.x === x && this.animations.get(item)?.y === y;
  }

  /** Ends the animation of an item and puts it in its final position. */
  skip(item: Node): void {
    const motion = this.animations.get(item);
    if (!motion) return;
    this.animations.delete(item);
    motion.tween.stop();
    item.y = motion.y;
    item.opacity = motion.opacity;
    this.onSkip?.(item);
  }
}
