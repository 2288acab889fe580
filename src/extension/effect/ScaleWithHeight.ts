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
  usual = 0;
  most = 1.35;
  private room: Node | null = null;

  protected override attach(): void {
    this.room = this.node.parent;
    this.room?.on(NodeEvent.SizeChanged, this.fit, this);
    this.fit();
  }

  protected override detach(): void {
    this.room?.off(NodeEvent.SizeChanged, this.fit, this);
  }

  private fit(): void {
    this.node.scale = Math.max(1, Math.min(this.most, (this.room?.height ?? 0) / this.usual));
  }
}
