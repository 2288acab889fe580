import { BUNK_BED_LAYOUT } from '#define/BunkBedLayout';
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

/** Draws bunk beds behind a list of heroes. The beds scroll with the list. A pup sleeps in the first free bed. */
@RefClass
export class BunkBeds extends Component {
  static override readonly requires = [ScrollerListComponent, ScrollView];

  /**
   * Picture of the beds, which is repeated in each row. It is at least two rows higher than the visible area, so that
   * beds fill the area in any scroll position.
   */
  beds: Node | null = null;
  /** Pup that sleeps in the first free bed. */
  pup: Node | null = null;

  protected override attach(): void {
    this.node.on(ScrollEvent.Scrolling, this.scrollBeds, this);
    this.node.on(NodeEvent.SizeChanged, this.resizeBeds, this);
    this.content?.on(NodeEvent.SizeChanged, this.scrollBeds, this);
    this.list.addListener(ListEvent.ShowNodeUpdateFinish, this.placePup, this);
    this.resizeBeds();
  }

  protected override detach(): void {
    this.node.off(ScrollEvent.Scrolling, this.scrollBeds, this);
    this.node.off(NodeEvent.SizeChanged, this.resizeBeds, this);
    this.content?.off(NodeEvent.SizeChanged, this.scrollBeds, this);
    this.list.removeListener(ListEvent.ShowNodeUpdateFinish, this.placePup, this);
  }

  private get list(): ScrollerListComponent {
    return this.getComponent(ScrollerListComponent)!;
  }

  private get content(): Node | null {
    return this.getComponent(ScrollView)!.content;
  }

  private resizeBeds(): void {
    this.beds!.height = (Math.ceil(this.node.height / BUNK_BED_LAYOUT.height) + 2) * BUNK_BED_LAYOUT.height;
    this.scrollBeds();
  }

  private scrollBeds(): void {
    const { height } = BUNK_BED_LAYOUT;
    const { y } = this.getComponent(ScrollView)!.getScrollOffset();
    this.beds!.y = this.node.height / 2 + height + (y % height);
  }

  private placePup(): void {
    const { pup, list, node, content } = this;
    const { length } = list.dataProvider;
    const itemPosition = list.getItemPosition(length);
    const hasBed = length % list.colCount > 0 || node.height - content!.height >= BUNK_BED_LAYOUT.height;
    pup!.active = length > 0 && hasBed;
    if (itemPosition) pup!.setPosition(itemPosition.x, itemPosition.y + BUNK_BED_LAYOUT.height / 2 - 142);
  }
}
