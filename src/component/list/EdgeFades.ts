import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';
import { ScrollEvent, ScrollView } from '#engine/scroll/ScrollView';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    EdgeFades: EdgeFades;
  }
}

/** Distance from the end of the list at which the fade starts to disappear, in pixels. */
const FADE_DISTANCE = 24;

/** Fades out the entries of a scrolling list at each edge beyond which there are more entries. */
@RefClass
export class EdgeFades extends Component {
  static override readonly requires = [ScrollView];

  before: Node | null = null;
  after: Node | null = null;
  private view!: ScrollView;

  override onLoad(): void {
    this.view = this.getComponent(ScrollView)!;
  }

  protected override attach(): void {
    this.node.on(ScrollEvent.Scrolling, this.redraw, this);
    this.node.on(NodeEvent.SizeChanged, this.redraw, this);
    this.view.content?.on(NodeEvent.SizeChanged, this.redraw, this);
    this.redraw();
  }

  protected override detach(): void {
    this.node.off(ScrollEvent.Scrolling, this.redraw, this);
    this.node.off(NodeEvent.SizeChanged, this.redraw, this);
    this.view.content?.off(NodeEvent.SizeChanged, this.redraw, this);
  }

  private redraw(): void {
    const { view, before, after } = this;
    const offset = view.getScrollOffset();
    const maxOffset = view.getMaxScrollOffset();
    const [distanceBefore, distanceAfter] = view.horizontal
      ? [-offset.x, maxOffset.x + offset.x]
      : [offset.y, maxOffset.y - offset.y];
    if (before) before.opacity = (255 * distanceBefore) / FADE_DISTANCE;
    if (after) after.opacity = (255 * distanceAfter) / FADE_DISTANCE;
  }
}
