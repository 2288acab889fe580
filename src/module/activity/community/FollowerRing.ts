import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FollowerRing: FollowerRing;
  }
}

/** Half the width and height of the ellipse on which the nodes run, in pixels. */
const [RX, RY] = [250, 88];
/** Seconds per lap, hops per lap, and height of a hop in pixels. */
const ROUND = 24;
const HOPS = 48;
const HOP = 9;

interface Standing {
  readonly node: Node;
  /** Position on the lap from 0 to 1, relative to the first node. Undefined for the node in the centre. */
  readonly ahead: number | undefined;
  /** From −1 at the front to 1 at the back. */
  depth: number;
}

/** Makes its child nodes run in a circle around the last child. */
@RefClass
export class FollowerRing extends BaseComponent {
  /** Sorted from back to front, which is the drawing order. */
  private readonly all: Standing[] = [];
  private time = 0;

  override onLoad(): void {
    const nodes = [...this.node.children];
    const num = nodes.length - 1;
    for (const [i, node] of nodes.entries()) this.all.push({ node, ahead: i < num ? i / num : undefined, depth: 0 });
    this.update(0);
  }

  override update(dt: number): void {
    this.time += dt;
    for (const each of this.all) this.move(each);
    this.sort();
  }

  private move(each: Standing): void {
    const { node, ahead } = each;
    if (ahead === undefined) return;
    const share = this.time / ROUND + ahead;
    const angle = share * 2 * Math.PI;
    each.depth = Math.cos(angle);
    const scale = 0.67 - 0.13 * each.depth;
    node.setPosition(-RX * Math.sin(angle), RY * each.depth + HOP * Math.abs(Math.sin(share * HOPS * Math.PI)));
    // Nodes face right at the front and left at the back. At the ends they turn gradually.
    node.scaleX = scale * Math.max(-1, Math.min(1, -10 * each.depth));
    node.scaleY = scale;
  }

  /** Insertion sort, because the order hardly changes between two frames. */
  private sort(): void {
    const { all } = this;
    for (let i = 1; i < all.length; i++) {
      for (let at = i; at > 0 && all[at - 1].depth < all[at].depth; at--) {
        [all[at - 1], all[at]] = [all[at], all[at - 1]];
        all[at - 1].node.siblingIndex = at - 1;
      }
    }
  }
}
