import type { Node } from '#engine/scene/Node';

/** Scales a node for a while. If other code changes the node's scale or mirrors it meanwhile, that change is kept. */
export class ScaleModifier {
  private currentFactor = 1;
  private originalScaleX = 1;
  private originalScaleY = 1;

  constructor(private readonly node: Node) {}

  /** Factor on the node's own scale; 1 for no change. */
  get factor(): number {
    return this.currentFactor;
  }

  set factor(factor: number) {
    const { node } = this;
    if (node.scaleX !== this.originalScaleX * this.currentFactor) this.originalScaleX = node.scaleX;
    if (node.scaleY !== this.originalScaleY * this.currentFactor) this.originalScaleY = node.scaleY;
    this.currentFactor = factor;
    node.setScale(this.originalScaleX * factor, this.originalScaleY * factor);
  }
}
