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

/** Somebody sleeps where a list leaves room, and is gone as soon as an entry needs it. */
@RefClass
export class SleepingPup extends Component {
  static override readonly requires = [ScrollerListComponent, ScrollView];

  guest: Node | null = null;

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
    const { guest, content, node } = this;
    // An empty list has somebody else to show.
    const hasEntries = this.getComponent(ScrollerListComponent)!.dataProvider.length > 0;
    if (guest && content) guest.active = hasEntries && node.height - content.height >= guest.height;
  }
}
