import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FollowerRing: FollowerRing;
  }
}

/** `RADIUS_X` is half the width and `RADIUS_Y` half the height of the ellipse on which the nodes run, in pixels. */
const [RADIUS_X, RADIUS_Y] = [250, 88];
/** Seconds per lap. */
const LAP_TIME = 24;
/** Number of times that a node hops during a lap. */
const HOPS_PER_LAP = 48;
/** Height of a hop in pixels. */
const HOP_HEIGHT = 9;

interface Follower {
  readonly node: Node;
  /** Distance to the first node, as a share of the lap from 0 to 1. Undefined for the node in the centre. */
  readonly lapOffset: number | undefined;
  /** How far back the node is, from −1 (front) to 1 (back). */
  depth: number;
}

/** Makes its child nodes run in a circle around the last child. */
@RefClass
export class FollowerRing extends BaseComponent {
  /** All nodes of the ring, sorted from back to front. They are drawn in this order. */
  private readonly followers: Follower[] = [];
  private time = 0;

  override onLoad(): void {
    const nodes = [...this.node.children];
    const num = nodes.length - 1;
    for (const [i, node] of nodes.entries())
      this.followers.push({ node, lapOffset: i < num ? i / num : undefined, depth: 0 });
    this.update(0);
  }

  override update(dt: number): void {
    this.time += dt;
    for (const each of this.followers) this.move(each);
    this.sort();
  }

  private move(each: Follower): void {
    const { node, lapOffset } = each;
    if (lapOffset === undefined) return;
    const lap = this.time / LAP_TIME + lapOffset;
    const angle = lap * 2 * Math.PI;
    each.depth = Math.cos(angle);
    const scale = 0.67 - 0.13 * each.depth;
    node.setPosition(
      -RADIUS_X * Math.sin(angle),
      RADIUS_Y * each.depth + HOP_HEIGHT * Math.abs(Math.sin(lap * HOPS_PER_LAP * Math.PI)),
    );
    // Nodes face right at the front of the ellipse and left at the back. At its left and right ends they turn
    // gradually.
    node.scaleX = scale * Math.max(-1, Math.min(1, -10 * each.depth));
    node.scaleY = scale;
  }

  /** Insertion sort, because the order hardly changes between two frames. */
  private sort(): void {
    const { followers } = this;
    for (let i = 1; i < followers.length; i++) {
      for (let at = i; at > 0 && followers[at - 1].depth < followers[at].depth; at--) {
        [followers[at - 1], followers[at]] = [followers[at], followers[at - 1]];
        followers[at - 1].node.siblingIndex = at - 1;
      }
    }
  }
}
