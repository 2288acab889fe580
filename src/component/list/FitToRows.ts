import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';
import type { ScrollView } from '#engine/scroll/ScrollView';
import { resizeWindow } from './resizeWindow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FitToRows: FitToRows;
  }
}

/** Minimum height of the list in pixels. An empty list needs this space for its hint. */
const MIN_LIST_HEIGHT = 270;

/** Makes a window as high as the rows of its list, up to its full height. */
@RefClass
export class FitToRows extends Component {
  list: ScrollView | null = null;
  /** Contains all nodes of the window, including the list. */
  body: Node | null = null;
  /** Height by which the window is currently lower than its full height. */
  private removedHeight = 0;

  protected override attach(): void {
    this.list?.content?.on(NodeEvent.SizeChanged, this.updateHeight, this);
  }

  protected override detach(): void {
    this.list?.content?.off(NodeEvent.SizeChanged, this.updateHeight, this);
  }

  private updateHeight(): void {
    const { node, body, list } = this;
    if (!body || !list?.content) return;
    const maxListHeight = list.node.height + this.removedHeight;
    const removedHeight = maxListHeight - Math.min(maxListHeight, Math.max(MIN_LIST_HEIGHT, list.content.height));
    const change = removedHeight - this.removedHeight;
    if (change === 0) return;
    this.removedHeight = removedHeight;
    resizeWindow(node, body, list.node, -change);
  }
}
