import { RefClass } from '#engine/base/ClassUtils';
import type { Rect } from '#engine/scene/BaseNode';
import { type Node, NodeEvent } from '#engine/scene/Node';
import { ScrollEvent, type ScrollView } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ScrollerViewHelperRender: ScrollerViewHelperRender;
  }
}

const CONTENT_CHANGES = [NodeEvent.SizeChanged, NodeEvent.ChildAdded, NodeEvent.ChildRemoved];
/** Pixels by which nodes can be drawn outside their own size. */
const OVERHANG = 40;
const childRect: Rect = { x: 0, y: 0, width: 0, height: 0 };

/** Stops a scroll view from drawing nodes outside the visible area. For long contents that aren't managed by a list. */
@RefClass
export class ScrollerViewHelperRender extends BaseComponent {
  scrollView: ScrollView | null = null;
  content: Node | null = null;
  /** Whether to check all descendants of the content, and not only its children. */
  traverseAllChild = false;
  dirty = true;

  setDirtyTrue(): void {
    this.dirty = true;
  }

  onContentChange(): void {
    this.dirty = true;
  }

  override lateUpdate(): void {
    if (!this.dirty) return;
    this.dirty = false;
    this.checkAll();
  }

  checkAll(): void {
    const { scrollView, content } = this;
    if (scrollView && content) this.updateRenderable(content, scrollView.node.worldRect());
  }

  protected override attach(): void {
    this.scrollView?.node.on(ScrollEvent.Scrolling, this.setDirtyTrue, this);
    for (const change of CONTENT_CHANGES) this.content?.on(change, this.onContentChange, this);
    this.dirty = true;
  }

  protected override detach(): void {
    super.detach();
    this.scrollView?.node.off(ScrollEvent.Scrolling, this.setDirtyTrue, this);
    for (const change of CONTENT_CHANGES) this.content?.off(change, this.onContentChange, this);
  }

  private updateRenderable(parent: Node, view: Rect): void {
    for (const child of parent.children) {
      const { x, y, width, height } = child.worldRect(childRect);
      const isOutsideX = x > view.x + view.width + OVERHANG || x + width < view.x - OVERHANG;
      const isOutsideY = y > view.y + view.height + OVERHANG || y + height < view.y - OVERHANG;
      // Nodes without a size are only containers, so they are always drawn.
      child.renderable = width === 0 || height === 0 || !(isOutsideX || isOutsideY);
      if (this.traverseAllChild && child.renderable) this.updateRenderable(child, view);
    }
  }
}
