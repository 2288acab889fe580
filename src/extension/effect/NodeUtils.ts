import { type Margin, Widget } from '#engine/arrange/Widget';
import type { Node } from '#engine/scene/Node';

export class NodeUtils {
  /**
   * Keeps a node at the given distances from its parent's edges. Null means that the distance from this edge isn't
   * fixed.
   */
  static addWidget(
    node: Node,
    top: Margin = null,
    bottom: Margin = null,
    left: Margin = null,
    right: Margin = null,
  ): Widget {
    const widget = node.getComponent(Widget) ?? node.addComponent(Widget);
    return Object.assign(widget, { top, bottom, left, right });
  }

  static addTransform(node: Node, width: number, height: number): void {
    node.setSize(width, height);
  }
}
