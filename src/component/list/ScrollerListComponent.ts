import { Arrangement } from '#engine/arrange/Arrangement';
import { type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import type { Prefab } from '#engine/layout/Prefab';
import type { Point } from '#engine/scene/BaseNode';
import type { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';
import { ScrollEvent, type ScrollView } from '#engine/scroll/ScrollView';
import type { BtnEventType, GameButton } from '#extension/component/GameButton';
import { TappableList } from '#extension/component/TappableList';
import type { Events } from '#extension/event/withEvents';
import type { EntranceListener } from './ItemEntrance';
import { type ItemComponent, ItemNodePool } from './ItemNodePool';
import { ListEvent } from './ListEvent';
import {
  type ArrangementSettings,
  computeListGeometry,
  fullRange,
  type ListGeometry,
  nearestScrollOffset,
  positionOf,
  type VisibleRange,
  visibleRangeOf,
} from './listGeometry';
import { SLCHelperBase } from './SLCHelperBase';
import { VisibleItems } from './VisibleItems';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ScrollerListComponent: ScrollerListComponent;
  }
}

interface ScrollTarget {
  readonly index: number;
  readonly seconds: number;
  /**
   * Whether to scroll only as far as necessary to show the whole item. By default, the item is moved to the start of
   * the view.
   */
  readonly isMinimal?: boolean;
}

const NO_ARRANGEMENT: ArrangementSettings = {
  type: 'none',
  startAxis: 'horizontal',
  paddingLeft: 0,
  paddingRight: 0,
  paddingTop: 0,
  paddingBottom: 0,
  spacingX: 0,
  spacingY: 0,
};

/** A list for any number of entries. Only visible entries have an item. Items that scroll out of view are reused. */
@RefClass
export class ScrollerListComponent extends TappableList<Events<ListEvent>> {
  /** Parent of the items. The list positions the items itself, but uses the settings of this node's `Arrangement`. */
  content: Node | null = null;
  scrollerView: ScrollView | null = null;
  /** Template of the items. It is copied for each item, including changes that code has made to it. */
  item: Node | null = null;
  /** Prefab of the items, for lists without a template. */
  itemPrefab: Prefab | null = null;
  itemPrefabScale = 1;
  /** Class name of the component that shows an entry. A class set by code takes precedence. */
  itemComponentName = '';
  /** Hint that is shown while the list has no entries. */
  emptyTip: Node | null = null;
  /** Whether to centre the items if they are shorter than the view. */
  autoFitCenter = false;
  /** Maximum number of items created per frame. */
  onceCreateCount = 5;
  /** Whether the first items are animated: they rise into place in groups, one group after another. */
  needPlayAnimation = false;
  /** Seconds between the starts of two animated groups. */
  animationInterval = 0.1;
  /**
   * Number of items in an animated group. If 0, each group is one row, or one column if the list scrolls horizontally.
   */
  oncePlayCount = 1;
  /** Whether only visible entries have an item. */
  useVirtualLayout = true;
  /** Number of frames between setting new entries and showing them. */
  delayFrame = 1;
  hasPlayAnimation = false;

  private entries: unknown[] = [];
  private readonly itemPool = new ItemNodePool(this);
  private readonly visibleItems = new VisibleItems(this, this.itemPool);
  private geometry: ListGeometry | null = null;
  private range: VisibleRange | null = null;
  private hasNewEntries = false;
  private needsItems = false;
  private framesToWait = 0;
  /** Scroll target that waits until the positions of the items are known. */
  private pendingScroll: ScrollTarget | null = null;

  get dataProvider(): unknown[] {
    return this.entries;
  }

  set dataProvider(entries: unknown[]) {
    this.entries = entries ?? [];
    this.hasNewEntries = true;
    this.framesToWait = this.delayFrame;
  }

  get colCount(): number {
    return this.geometry?.columns ?? 0;
  }
  get rowCount(): number {
    return this.geometry?.rows ?? 0;
  }
  get beginShowIndex(): number {
    return this.range?.begin ?? -1;
  }
  get endShowIndex(): number {
    return this.range?.end ?? -1;
  }
  get shownItems(): Iterable<Node> {
    return this.visibleItems.nodes;
  }
  get shownComponents(): ItemComponent[] {
    return [...this.shownItems]
      .map((node) => this.itemPool.componentOf(node))
      .filter((component) => component !== null);
  }

  setItemComponent(type: ConcreteClass<Component>): void {
    this.itemPool.type = type;
  }

  replaceAll(entries: unknown[]): void {
    this.dataProvider = entries;
  }

  updateItem(index: number, entry: unknown): void {
    if (index < 0 || index >= this.entries.length) return;
    this.entries[index] = entry;
    const node = this.visibleItems.get(index);
    if (node && !this.hasNewEntries) this.itemPool.show(node, index, entry);
  }

  /** Updates sizes, positions and items immediately. */
  updateLayout(): void {
    this.hasNewEntries = false;
    if (this.emptyTip) this.emptyTip.active = this.entries.length === 0;
    if (!this.hasPlayAnimation) this.visibleItems.entrance.restart();
    const geometry = this.updateGeometry();
    this.visibleItems.updateAll(this.findVisibleRange(geometry), geometry);
    this.fillVisibleItems(geometry);
  }

  /** Position of an entry's item in the content, even if it isn't visible. */
  getItemPosition(index: number): Point | null {
    return positionOf(this.computeGeometry(), index);
  }

  getItemByIndex(index: number): Node | null {
    return this.visibleItems.get(index);
  }

  /** Scrolls until an item is at the start of the view, or as near as possible. */
  scrollToIndex(index: number, seconds = 0): void {
    this.scrollTo({ index, seconds });
  }

  /** Scrolls only as far as necessary to show a whole item. */
  scrollIntoView(index: number, seconds = 0): void {
    this.scrollTo({ index, seconds, isMinimal: true });
  }

  setItemOpenAniStartCallback(callback: EntranceListener | null): void {
    this.visibleItems.entrance.onStart = callback;
  }

  setItemOpenAniCompleteCallback(callback: EntranceListener | null): void {
    this.visibleItems.entrance.onComplete = callback;
  }

  setitemOpenAniDoneImmediatelyCallback(callback: EntranceListener | null): void {
    this.visibleItems.entrance.onSkip = callback;
  }

  onAnimationDoneImmediately(item: Node): void {
    this.visibleItems.entrance.onSkip?.(item);
  }

  onScrollerChange(): void {
    this.needsItems = true;
  }

  override onLoad(): void {
    this.itemPool.setTypeByName(this.itemComponentName);
    if (this.item) this.item.active = false;
    const arrangement = this.content?.getComponent(Arrangement);
    if (arrangement) arrangement.enabled = false;
  }

  override lateUpdate(dt: number): void {
    this.visibleItems.entrance.update(dt);
    if (this.hasNewEntries) {
      // Waits while an item is pressed, so that the tap counts for the entry that the player saw.
      if (!pointer.isPressing(this.node) && this.framesToWait-- <= 0) this.updateLayout();
    } else if (this.needsItems && this.geometry) {
      this.fillVisibleItems(this.geometry);
    }
  }

  protected override attach(): void {
    this.hasPlayAnimation = false;
    const view = this.scrollerView?.node;
    view?.on(ScrollEvent.Scrolling, this.onScrollerChange, this);
    view?.on(ScrollEvent.Begin, this.onScrollBegin, this);
    view?.on(ScrollEvent.End, this.onScrollEnd, this);
    view?.on(NodeEvent.SizeChanged, this.onResize, this);
  }

  protected override detach(): void {
    const view = this.scrollerView?.node;
    view?.off(ScrollEvent.Scrolling, this.onScrollerChange, this);
    view?.off(ScrollEvent.Begin, this.onScrollBegin, this);
    view?.off(ScrollEvent.End, this.onScrollEnd, this);
    view?.off(NodeEvent.SizeChanged, this.onResize, this);
    if (!this.itemPool.isShared) return;
    this.visibleItems.clear();
    this.hasNewEntries = true;
  }

  protected override dispose(): void {
    this.itemPool.clear();
    this.clearListeners();
  }

  /** Called by the items' buttons. */
  onTap(event: BtnEventType, [{ node }]: [GameButton]): void {
    const item = this.itemPool.componentOf(node);
    if (item) this.emitTap(event, item.index, item.data);
  }

  protected override enableTaps(): void {
    this.visibleItems.listenForTaps();
  }

  private computeGeometry(): ListGeometry {
    const { content, scrollerView, autoFitCenter } = this;
    return computeListGeometry({
      arrangement: content?.getComponent(Arrangement) ?? NO_ARRANGEMENT,
      count: this.entries.length,
      item: this.itemPool.measureItem(),
      content: content ?? this.node,
      view: scrollerView?.node ?? null,
      autoFitCenter,
    });
  }

  private updateGeometry(): ListGeometry {
    const geometry = this.computeGeometry();
    const { content } = this;
    if (content && geometry.isSideways) content.width = geometry.width;
    else if (content && geometry.type !== 'none') content.height = geometry.height;
    this.geometry = geometry;
    this.applyPendingScroll(geometry);
    return geometry;
  }

  private scrollTo(target: ScrollTarget): void {
    this.pendingScroll = target;
    if (this.geometry && !this.hasNewEntries) this.applyPendingScroll(this.geometry);
  }

  private applyPendingScroll(geometry: ListGeometry): void {
    const { pendingScroll, scrollerView: view } = this;
    this.pendingScroll = null;
    const itemPosition = pendingScroll && positionOf(geometry, pendingScroll.index);
    const firstPosition = positionOf(geometry, 0);
    if (!itemPosition || !firstPosition || !view) return;
    const [x, y] = [itemPosition.x - firstPosition.x, firstPosition.y - itemPosition.y];
    const currentOffset = view.getScrollOffset();
    const { width, height } = view.node;
    if (pendingScroll.isMinimal)
      view.scrollToOffset(
        nearestScrollOffset(x, geometry.x, width, -currentOffset.x),
        nearestScrollOffset(y, geometry.y, height, currentOffset.y),
        pendingScroll.seconds,
      );
    else view.scrollToOffset(x, y, pendingScroll.seconds);
  }

  private findVisibleRange(geometry: ListGeometry): VisibleRange {
    const { scrollerView } = this;
    if (!scrollerView || !this.useVirtualLayout) return fullRange(geometry);
    // Ignores the distance by which the player has pulled the content beyond its end.
    const offset = scrollerView.getScrollOffset();
    const maxOffset = scrollerView.getMaxScrollOffset();
    return visibleRangeOf(geometry, Math.min(-offset.x, maxOffset.x), Math.min(offset.y, maxOffset.y));
  }

  private fillVisibleItems(geometry: ListGeometry): void {
    this.range = this.findVisibleRange(geometry);
    this.needsItems = !this.visibleItems.fill(this.range, geometry);
    if (this.needsItems) return;
    this.hasPlayAnimation ||= this.entries.length > 0;
    for (const component of this.node.components) if (component instanceof SLCHelperBase) component.adjust(this);
    this.dispatchEvent(ListEvent.ShowNodeUpdateFinish);
  }

  private onScrollBegin(): void {
    this.dispatchEvent(ListEvent.ScrollBegin);
  }

  private onScrollEnd(): void {
    this.dispatchEvent(ListEvent.ScrollEnd);
  }

  private onResize(): void {
    this.hasNewEntries = true;
    this.framesToWait = 0;
  }
}
