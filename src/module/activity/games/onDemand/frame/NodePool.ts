import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';

/** Reuses copies of a node. The copies are siblings of the original. */
export class NodePool {
  private readonly spare: Node[] = [];
  private readonly used = new Set<Node>();

  constructor(private readonly template: Node) {
    template.active = false;
  }

  /** Number of copies that aren't in use. */
  get length(): number {
    return this.spare.length;
  }

  /** Returns a copy, which is drawn in front of the others. */
  take(): Node {
    const node = this.spare.pop() ?? clone(this.template);
    this.template.parent!.addChild(node);
    node.siblingIndex = Number.MAX_SAFE_INTEGER;
    node.active = true;
    this.used.add(node);
    return node;
  }

  give(node: Node): void {
    if (!this.used.delete(node)) return;
    node.active = false;
    this.spare.push(node);
  }

  clear(): void {
    for (const node of this.used) this.give(node);
  }
}
