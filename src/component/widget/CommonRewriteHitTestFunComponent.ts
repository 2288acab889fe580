import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommonRewriteHitTestFunComponent: CommonRewriteHitTestFunComponent;
  }
}

/** Makes the touch area of a small node larger than the node. */
@RefClass
export class CommonRewriteHitTestFunComponent extends BaseComponent {
  /** Pixels by which the touch area extends beyond the node on each side. */
  margin = 12;

  override onLoad(): void {
    const { node, margin } = this;
    node.contains = (x, y) => {
      const { width, height, anchorX, anchorY } = node;
      const fromMiddleX = Math.abs(x - (0.5 - anchorX) * width);
      const fromMiddleY = Math.abs(y - (0.5 - anchorY) * height);
      return fromMiddleX <= width / 2 + margin && fromMiddleY <= height / 2 + margin;
    };
  }
}
