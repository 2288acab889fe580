import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';

/** How far below its place an item begins, and how long it takes; it can be read sooner. */
const rise = 24;
const duration = 0.25;
const appearance = 0.12;

export type EntranceListener = (item: Node) => void;

interface Motion {
  tween: Tween;
  y: number;
  opacity: number;
}

/** Lets the first items of a list rise into their places, a few at a time. */
export class ItemEntrance {
  onStart: EntranceListener | null = null;
  onComplete: EntranceListener | null = null;
  /** Told of an item that had to be in its place at once. */
  onCut: EntranceListener | null = null;
  private readonly motions = new Map<Node, Motion>();
  private age = 0;
  private count = 0;

  begin(): void {
    this.age = 0;
    this.count = 0;
  }

  /** Items come in over several frames, but the pace counts from the first. */
  update(dt: number): void {
    this.age += dt;
  }

  play(item: Node, interval: number, together: number): void {
    const { y, opacity } = item;
    const start = Math.floor(this.count++ / Math.max(1, together)) * interval;
    item.y = y - rise;
    item.opacity = 0;
    const motion = tween(item)
      .delay(Math.max(0, start - this.age))
      .call(() => this.onStart?.(item))
      .parallel(tween(item).to(duration, { y }, { easing: 'outCubic' }), tween(item).to(appearance, { opacity }))
      .call(() => {
        this.motions.delete(item);
        this.onComplete?.(item);
      })
      .start();
    this.motions.set(item, { tween: motion, y, opacity });
  }

  /** Whether an item is on its way to that place: then it may go on while its entry changes. */
  leadsTo(item: Node, { x, y }: Point): boolean {
    return item.x === x && this.motions.get(item)?.y === y;
  }

  /** Puts an item in its place that is still on its way there. */
  cut(item: Node): void {
    const motion = this.motions.get(item);
    if (!motion) return;
    this.motions.delete(item);
    motion.tween.stop();
    item.y = motion.y;
    item.opacity = motion.opacity;
    this.onCut?.(item);
  }
}
