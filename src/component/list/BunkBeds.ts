import { BUNKS } from '#define/Bunks';
import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';
import { ScrollEvent, ScrollView } from '#engine/scroll/ScrollView';
import { ListEvent } from './ListEvent';
import { ScrollerListComponent } from './ScrollerListComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BunkBeds: BunkBeds;
  }
}

/** Draws bunk beds behind a list of heroes and scrolls them along. A pup sleeps in the first free bed. */
@RefClass
export class BunkBeds extends Component {
  static override readonly requires = [ScrollerListComponent, ScrollView];

  /** Picture of the beds. It is one row higher than the list at both ends, however many rows the list has. */
  beds: Node | null = null;
  /** Pup that sleeps in the first free bed. */
  pup: Node | null = null;

  protected override attach(): void {
    this.node.on(ScrollEvent.Scrolling, this.scroll, this);
    this.node.on(NodeEvent.SizeChanged, this.resize, this);
    this.content?.on(NodeEvent.SizeChanged, this.scroll, this);
    this.list.addListener(ListEvent.ShowNodeUpdateFinish, this.layDown, this);
    this.resize();
  }

  protected override detach(): void {
    this.node.off(ScrollEvent.Scrolling, this.scroll, this);
    this.node.off(NodeEvent.SizeChanged, this.resize, this);
    this.content?.off(NodeEvent.SizeChanged, this.scroll, this);
    this.list.removeListener(ListEvent.ShowNodeUpdateFinish, this.layDown, this);
  }

  private get list(): ScrollerListComponent {
    return this.getComponent(ScrollerListComponent)!;
  }

  private get content(): Node | null {
    return this.getComponent(ScrollView)!.content;
  }

  private resize(): void {
    this.beds!.height = (Math.ceil(this.node.height / BUNKS.height) + 2) * BUNKS.height;
    this.scroll();
  }

  private scroll(): void {
    const { height } = BUNKS;
    const { y } = this.getComponent(ScrollView)!.getScrollOffset();
    this.beds!.y = this.node.height / 2 + height + (y % height);
  }

  private layDown(): void {
    const { pup, list, node, content } = this;
    const { length } = list.dataProvider;
    const itemPosition = list.getItemPosition(length);
    const hasBed = length % list.colCount > 0 || node.height - content!.height >= BUNKS.height;
    pup!.active = length > 0 && hasBed;
    if (itemPosition) pup!.setPosition(itemPosition.x, itemPosition.y + BUNKS.height / 2 - 142);
  }
}
