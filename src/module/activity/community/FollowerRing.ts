import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FollowerRing: FollowerRing;
  }
}

/** Half the width and height of their way, as it is seen from the side. */
const [RX, RY] = [250, 88];
/** Seconds for a round, and how often each hops on it. */
const ROUND = 24;
const HOPS = 48;
const HOP = 9;

interface Standing {
  readonly node: Node;
  /** Its share of the way before the first one; nothing for what stands in the middle. */
  readonly ahead: number | undefined;
  /** From -1 in front to 1 behind. */
  depth: number;
}

/** Lets the nodes in it run around the last one, each behind the other. */
@RefClass
export class FollowerRing extends BaseComponent {
  /** The farthest first, as they are drawn. */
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
    // In front they run to the right, behind to the left; at the ends they turn.
    node.scaleX = scale * Math.max(-1, Math.min(1, -10 * each.depth));
    node.scaleY = scale;
  }

  /** Hardly anybody changes places from one frame to the next. */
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
