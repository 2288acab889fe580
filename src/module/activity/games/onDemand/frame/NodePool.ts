import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';

/** Reuses copies of a node. The copies are siblings of the original. */
export class NodePool {
  private readonly unused: Node[] = [];
  private readonly used = new Set<Node>();

  constructor(private readonly template: Node) {
    template.active = false;
  }

  /** Number of copies that aren't in use. */
  get length(): number {
    return this.unused.length;
  }

  /** Returns a copy, which is drawn in front of the others. */
  take(): Node {
    const node = this.unused.pop() ?? clone(this.template);
    this.template.parent!.addChild(node);
    node.siblingIndex = Number.MAX_SAFE_INTEGER;
    node.active = true;
    this.used.add(node);
    return node;
  }

  release(node: Node): void {
    if (!this.used.delete(node)) return;
    node.active = false;
    this.unused.push(node);
  }

  clear(): void {
    for (const node of this.used) this.release(node);
  }
}
