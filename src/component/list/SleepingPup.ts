import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';
import { ScrollerListComponent } from './ScrollerListComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SleepingPup: SleepingPup;
  }
}

/** Shows a sleeping pup in the free space below the entries of a list. */
@RefClass
export class SleepingPup extends Component {
  static override readonly requires = [ScrollerListComponent, ScrollView];

  pup: Node | null = null;

  protected override attach(): void {
    this.node.on(NodeEvent.SizeChanged, this.redraw, this);
    this.content?.on(NodeEvent.SizeChanged, this.redraw, this);
    this.redraw();
  }

  protected override detach(): void {
    this.node.off(NodeEvent.SizeChanged, this.redraw, this);
    this.content?.off(NodeEvent.SizeChanged, this.redraw, this);
  }

  private get content(): Node | null {
    return this.getComponent(ScrollView)!.content;
  }

  private redraw(): void {
    const { pup, content, node } = this;
    // The sleeping pup stays hidden if there are no entries, because an empty list already shows a hint with another
    // pup.
    const hasEntries = this.getComponent(ScrollerListComponent)!.dataProvider.length > 0;
    if (pup && content) pup.active = hasEntries && node.height - content.height >= pup.height;
  }
}
