import type { Node } from '#engine/scene/Node';

/**
 * Makes a node smaller for a while. Changes that others make to the node's scale meanwhile are kept, also mirroring.
 */
export class ScaleModifier {
  private part = 1;
  private x = 1;
  private y = 1;

  constructor(private readonly node: Node) {}

  /** Factor on the node's own scale; 1 for no change. */
  get left(): number {
    return this.part;
  }

  set left(factor: number) {
    const { node } = this;
    if (node.scaleX !== this.x * this.part) this.x = node.scaleX;
    if (node.scaleY !== this.y * this.part) this.y = node.scaleY;
    this.part = factor;
    node.setScale(this.x * factor, this.y * factor);
  }
}
