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

/** Where the hose is attached, and where its mouth is while it isn't used. */
const ROOT: Point = { x: 14, y: 204 };
const HOME: Point = { x: 150, y: -40 };

/** Seconds that a lump takes from the mouth of the hose to the stomach. */
const WAY = 0.42;

/** Length of a segment in pixels, and overlap with its neighbours. */
const PIECE = 28;
const OVERLAP = 5;

/** The boss's hose. Swallowed toys move through it as lumps. */
@RefClass
export class Hose extends BaseComponent {
  /** Parents of the hose's outlines and segments. The first segment is the one at the stomach. */
  edges: Node | null = null;
  pieces: Node | null = null;
  nozzle: Node | null = null;
  /** Node that is copied for each lump. */
  lump: Node | null = null;
  private lumps!: NodePool;
  /** Control points of the hose's curve, from the stomach to the mouth. */
  private readonly way: Point[] = [ROOT, { ...ROOT }, { ...ROOT }, { ...ROOT }];
  private time = 0;

  override onLoad(): void {
    this.lumps = new NodePool(this.lump!);
  }

  reset(): void {
    this.lumps?.clear();
    Object.assign(this.nozzle!, HOME);
  }

  /** Moves the mouth of the hose to `target`, or back to its resting position if there is none. */
  reach(place: Point | undefined, seconds: number, pace: TweenGroup): void {
    pace.stopTweensOf(this.nozzle!);
    tween(this.nozzle!)
      .to(seconds, place ?? HOME, { easing: 'outCubic' })
      .start(pace);
  }

  /** Moves a lump through the hose, then calls `onArrived`. */
  swallow(pace: TweenGroup, arrived: () => void): void {
    const node = this.lumps.take();
    const follow = ({ left }: { left: number }) => {
      node.setPosition(this.along(left, 'x'), this.along(left, 'y'));
      // The lump grows at the mouth and shrinks at the stomach.
      node.scale = Math.min(1, 6 * (1 - left), 0.7 + 4 * left);
    };
    const lump = { left: 1 };
    follow(lump);
    tween(lump)
      .to(WAY, { left: 0 }, { onUpdate: follow })
      .call(() => {
        this.lumps.give(node);
        arrived();
      })
      .start(pace);
  }

  override update(dt: number): void {
    const { edges, pieces, nozzle, way } = this;
    if (!edges || !pieces || !nozzle) return;
    this.time += dt;
    const sway = 8 * Math.sin(this.time * 1.9);
    const [, out, down, end] = way;
    end.x = nozzle.x;
    end.y = nozzle.y + 74;
    out.x = 190 + sway;
    out.y = 520;
    down.x = Math.min(330, end.x + 170 + sway);
    down.y = end.y + 290;
    nozzle.angle = (end.x - down.x) / 16 + 8;
    const count = pieces.children.length;
    let { x, y } = ROOT;
    for (let i = 0; i < count; i++) {
      const share = (i + 1) / count;
      const [nextX, nextY] = [this.along(share, 'x'), this.along(share, 'y')];
      const angle = (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI;
      const length = (Math.hypot(nextX - x, nextY - y) + OVERLAP) / PIECE;
      for (const { children } of [edges, pieces]) {
        children[i].setPosition((x + nextX) / 2, (y + nextY) / 2);
        children[i].angle = angle;
        children[i].setScale(length, 1);
      }
      [x, y] = [nextX, nextY];
    }
  }

  /** Returns a coordinate of a point on the hose. `ratio` is 0 at the stomach and 1 at the mouth. */
  private along(share: number, axis: 'x' | 'y'): number {
    const [first, second, third, last] = this.way;
    const rest = 1 - share;
    return (
      rest ** 3 * first[axis] + 3 * rest * share * (rest * second[axis] + share * third[axis]) + share ** 3 * last[axis]
    );
  }
}
