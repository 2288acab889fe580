import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ScaleWithHeight: ScaleWithHeight;
  }
}

/** Scales its node up if the parent is higher than the default height, so that a scene fills a tall screen. */
@RefClass
export class ScaleWithHeight extends Component {
  defaultHeight = 0;
  maxScale = 1.35;
  private parentNode: Node | null = null;

  protected override attach(): void {
    this.parentNode = this.node.parent;
    this.parentNode?.on(NodeEvent.SizeChanged, this.updateScale, this);
    this.updateScale();
  }

  protected override detach(): void {
    this.parentNode?.off(NodeEvent.SizeChanged, this.updateScale, this);
  }

  private updateScale(): void {
    this.node.scale = Math.max(1, Math.min(this.maxScale, (this.parentNode?.height ?? 0) / this.defaultHeight));
  }
}
