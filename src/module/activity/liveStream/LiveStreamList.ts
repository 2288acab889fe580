import { ListEvent } from '#component/list/ListEvent';
import type { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import { type Node, NodeEvent } from '#engine/scene/Node';
import { ScrollEvent, type ScrollView } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LiveStreamList: LiveStreamList;
  }
}

/** Seconds to the neighbour, and more for each one farther. */
const [FIRST, MORE] = [0.2, 0.05];

/** Items of a list grow towards the middle of the strip, and one that is tapped or let go near it comes to rest there. */
@RefClass
export class LiveStreamList extends BaseComponent {
  list: ListView | null = null;
  scrollView: ScrollView | null = null;
  /** Of the one in the middle. */
  maxScale = 1;
  /** Of all that are at least an item away from it. */
  minScale = 0.8;
  private callback: ((index: number) => void) | null = null;
  private selected = 0;

  /** What is in the middle, or on its way there. */
  get selectedIndex(): number {
    return this.selected;
  }

  /** Brings it there at once, whatever moves. */
  set selectedIndex(index: number) {
    this.selected = index;
    this.afterLayout(this.settle);
  }

  addItemTapEvent(callback: (index: number) => void): void {
    this.callback = callback;
  }

  override onEnable(): void {
    const strip = this.scrollView!.node;
    this.listen(this.list!.node, ListEvent.ListItemTouched, this.onItemTouched);
    this.listen(strip, ScrollEvent.Scrolling, this._updateScale);
    this.listen(strip, ScrollEvent.End, this.onScrollEnd);
    this.listen(this.scrollView!.content!, NodeEvent.SizeChanged, () => this.afterLayout(this.settle));
    this.afterLayout(this.settle);
  }

  _callItemTapCB(index: number): void {
    this.callback?.(index);
  }

  /** Goes so many items to the right, or to the left. */
  _doChangeAnim(distance: number): void {
    this.selected += distance;
    this.scrollTo(this.selected, FIRST + MORE * Math.abs(distance));
  }

  _updateScale(): void {
    const middle = this.middle;
    for (const item of this.items()) {
      const nearness = Math.max(0, 1 - Math.abs(this.placeOf(item) - middle) / item.width);
      item.scale = this.minScale + (this.maxScale - this.minScale) * nearness;
    }
  }

  _isEqual(a: number, b: number): boolean {
    return Math.abs(a - b) < 1;
  }

  private onItemTouched(index: number): void {
    this._doChangeAnim(index - this.selected);
    this._callItemTapCB(index);
  }

  /** What the player let go comes to rest on an item. */
  private onScrollEnd(): void {
    const { middle } = this;
    const distances = this.items().map((item) => Math.abs(this.placeOf(item) - middle));
    const nearest = distances.indexOf(Math.min(...distances));
    if (nearest < 0) return;
    this.selected = nearest;
    if (!this._isEqual(distances[nearest], 0)) this.scrollTo(nearest, FIRST);
  }

  private settle(): void {
    this.scrollTo(this.selected, 0);
    this._updateScale();
  }

  private scrollTo(index: number, seconds: number): void {
    const item = this.items()[index];
    if (item) this.scrollView!.scrollToOffset(this.placeOf(item) - this.scrollView!.node.width / 2, 0, seconds);
  }

  /** From the strip's start, as are the places of the items. */
  private get middle(): number {
    return this.scrollView!.node.width / 2 - this.scrollView!.getScrollOffset().x;
  }

  /** Both rows begin at their left edge. */
  private placeOf(item: Node): number {
    return item.parent!.x + item.x;
  }

  private items(): Node[] {
    return this.list!.content!.node.children.filter(({ active }) => active);
  }
}
