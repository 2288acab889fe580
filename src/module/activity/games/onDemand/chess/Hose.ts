import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import { NodePool } from '../frame/NodePool';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Hose: Hose;
  }
}

/** Point where the hose is attached to the boss. */
const ATTACHMENT: Point = { x: 14, y: 204 };
/** Position at which the hose's mouth rests. */
const RESTING_POSITION: Point = { x: 150, y: -40 };

/** Seconds that a lump takes from the mouth of the hose to the stomach. */
const LUMP_TIME = 0.42;

/** Length of a hose segment in pixels. */
const SEGMENT_LENGTH = 28;
/** Pixels by which neighbouring segments overlap. */
const SEGMENT_OVERLAP = 5;

/** The boss's hose. Swallowed toys move through it as lumps. */
@RefClass
export class Hose extends BaseComponent {
  /** Parent node of the outlines of all hose segments. */
  edges: Node | null = null;
  /** Parent node of the hose segments. The first one is at the stomach. */
  pieces: Node | null = null;
  nozzle: Node | null = null;
  /** Node that is copied for each lump. */
  lump: Node | null = null;
  private lumpPool!: NodePool;
  /** Control points of the hose's curve, from the stomach to the mouth. */
  private readonly curve: Point[] = [ATTACHMENT, { ...ATTACHMENT }, { ...ATTACHMENT }, { ...ATTACHMENT }];
  private time = 0;

  override onLoad(): void {
    this.lumpPool = new NodePool(this.lump!);
  }

  reset(): void {
    this.lumpPool?.clear();
    Object.assign(this.nozzle!, RESTING_POSITION);
  }

  /** Moves the mouth of the hose to `target`, or back to its resting position if there is none. */
  moveMouthTo(target: Point | undefined, seconds: number, tweenGroup: TweenGroup): void {
    tweenGroup.stopTweensOf(this.nozzle!);
    tween(this.nozzle!)
      .to(seconds, target ?? RESTING_POSITION, { easing: 'outCubic' })
      .start(tweenGroup);
  }

  /** Moves a lump through the hose, then calls `onArrived`. */
  swallow(tweenGroup: TweenGroup, onArrived: () => void): void {
    const node = this.lumpPool.take();
    const updateLump = ({ left }: { left: number }) => {
      node.setPosition(this.coordinateAt(left, 'x'), this.coordinateAt(left, 'y'));
      // The lump grows at the mouth and shrinks at the stomach.
      node.scale = Math.min(1, 6 * (1 - left), 0.7 + 4 * left);
    };
    const lump = { left: 1 };
    updateLump(lump);
    tween(lump)
      .to(LUMP_TIME, { left: 0 }, { onUpdate: updateLump })
      .call(() => {
        this.lumpPool.release(node);
        onArrived();
      })
      .start(tweenGroup);
  }

  override update(dt: number): void {
    const { edges, pieces, nozzle, curve } = this;
    if (!edges || !pieces || !nozzle) return;
    this.time += dt;
    const sway = 8 * Math.sin(this.time * 1.9);
    const [, out, down, end] = curve;
    end.x = nozzle.x;
    end.y = nozzle.y + 74;
    out.x = 190 + sway;
    out.y = 520;
    down.x = Math.min(330, end.x + 170 + sway);
    down.y = end.y + 290;
    nozzle.angle = (end.x - down.x) / 16 + 8;
    const count = pieces.children.length;
    let { x, y } = ATTACHMENT;
    for (let i = 0; i < count; i++) {
      const ratio = (i + 1) / count;
      const [nextX, nextY] = [this.coordinateAt(ratio, 'x'), this.coordinateAt(ratio, 'y')];
      const angle = (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI;
      const length = (Math.hypot(nextX - x, nextY - y) + SEGMENT_OVERLAP) / SEGMENT_LENGTH;
      for (const { children } of [edges, pieces]) {
        children[i].setPosition((x + nextX) / 2, (y + nextY) / 2);
        children[i].angle = angle;
        children[i].setScale(length, 1);
      }
      [x, y] = [nextX, nextY];
    }
  }

  /** Returns a coordinate of a point on the hose. `ratio` is 0 at the stomach and 1 at the mouth. */
  private coordinateAt(ratio: number, axis: 'x' | 'y'): number {
    const [first, second, third, last] = this.curve;
    const rest = 1 - ratio;
    return (
      rest ** 3 * first[axis] + 3 * rest * ratio * (rest * second[axis] + ratio * third[axis]) + ratio ** 3 * last[axis]
    );
  }
}
