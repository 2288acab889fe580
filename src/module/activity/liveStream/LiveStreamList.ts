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

/** Seconds to scroll: a fixed part, and a part for each item of distance. */
const [BASE_SCROLL_TIME, SCROLL_TIME_PER_ITEM] = [0.2, 0.05];

/**
 * List whose items are larger the closer they are to the middle of the strip. A tapped item, or the nearest one after a
 * drag, scrolls to the middle.
 */
@RefClass
export class LiveStreamList extends BaseComponent {
  list: ListView | null = null;
  scrollView: ScrollView | null = null;
  /** Scale of the item in the middle. */
  maxScale = 1;
  /** Scale of items that are at least one item width from the middle. */
  minScale = 0.8;
  private callback: ((index: number) => void) | null = null;
  private selected = 0;

  /** Index of the item that is in the middle or scrolls there. */
  get selectedIndex(): number {
    return this.selected;
  }

  /** Puts the item in the middle without animation. */
  set selectedIndex(index: number) {
    this.selected = index;
    this.runAfterLayout(this.centerSelected);
  }

  addItemTapEvent(callback: (index: number) => void): void {
    this.callback = callback;
  }

  override onEnable(): void {
    const strip = this.scrollView!.node;
    this.listen(this.list!.node, ListEvent.ListItemTouched, this.onItemTouched);
    this.listen(strip, ScrollEvent.Scrolling, this._updateScale);
    this.listen(strip, ScrollEvent.End, this.onScrollEnd);
    this.listen(this.scrollView!.content!, NodeEvent.SizeChanged, () => this.runAfterLayout(this.centerSelected));
    this.runAfterLayout(this.centerSelected);
  }

  _callItemTapCB(index: number): void {
    this.callback?.(index);
  }

  /** Selects the item `distance` places to the right, or to the left if negative. */
  _doChangeAnim(distance: number): void {
    this.selected += distance;
    this.scrollTo(this.selected, BASE_SCROLL_TIME + SCROLL_TIME_PER_ITEM * Math.abs(distance));
  }

  _updateScale(): void {
    const middle = this.middle;
    for (const item of this.items()) {
      const nearness = Math.max(0, 1 - Math.abs(this.positionOf(item) - middle) / item.width);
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

  /** Scrolls the nearest item to the middle after a drag. */
  private onScrollEnd(): void {
    const { middle } = this;
    const distances = this.items().map((item) => Math.abs(this.positionOf(item) - middle));
    const nearest = distances.indexOf(Math.min(...distances));
    if (nearest < 0) return;
    this.selected = nearest;
    if (!this._isEqual(distances[nearest], 0)) this.scrollTo(nearest, BASE_SCROLL_TIME);
  }

  private centerSelected(): void {
    this.scrollTo(this.selected, 0);
    this._updateScale();
  }

  private scrollTo(index: number, seconds: number): void {
    const item = this.items()[index];
    if (item) this.scrollView!.scrollToOffset(this.positionOf(item) - this.scrollView!.node.width / 2, 0, seconds);
  }

  /** Middle of the visible part, measured from the start of the strip. */
  private get middle(): number {
    return this.scrollView!.node.width / 2 - this.scrollView!.getScrollOffset().x;
  }

  /**
   * Returns the position of an item from the start of the strip. Items are children of rows, so both positions are
   * added.
   */
  private positionOf(item: Node): number {
    return item.parent!.x + item.x;
  }

  private items(): Node[] {
    return this.list!.content!.node.children.filter(({ active }) => active);
  }
}
