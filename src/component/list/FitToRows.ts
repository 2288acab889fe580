import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';
import type { ScrollView } from '#engine/scroll/ScrollView';
import { resizeWindow } from './windowHeight';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FitToRows: FitToRows;
  }
}

/** Room for whoever says that there are no rows. */
const least = 270;

/** Keeps a window as high as the rows of its list need. */
@RefClass
export class FitToRows extends Component {
  list: ScrollView | null = null;
  /** Holds the parts of the window, the list among them. */
  body: Node | null = null;
  /** What of the list's full height is not needed. */
  private spare = 0;

  protected override attach(): void {
    this.list?.content?.on(NodeEvent.SizeChanged, this.fit, this);
  }

  protected override detach(): void {
    this.list?.content?.off(NodeEvent.SizeChanged, this.fit, this);
  }

  private fit(): void {
    const { node, body, list } = this;
    if (!body || !list?.content) return;
    const most = list.node.height + this.spare;
    const spare = most - Math.min(most, Math.max(least, list.content.height));
    const change = spare - this.spare;
    if (change === 0) return;
    this.spare = spare;
    resizeWindow(node, body, list.node, -change);
  }
}
