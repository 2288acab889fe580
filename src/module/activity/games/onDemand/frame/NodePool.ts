import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';

/** Copies of a node that come and go: what has gone is used again. They stand beside the one that they are copied from. */
export class NodePool {
  private readonly spare: Node[] = [];
  private readonly used = new Set<Node>();

  constructor(private readonly template: Node) {
    template.active = false;
  }

  /** How many wait for their next use. */
  get length(): number {
    return this.spare.length;
  }

  /** The new one stands in front of the others. */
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
