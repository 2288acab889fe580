import { Arrangement } from '#engine/arrange/Arrangement';
import { type Concrete, RefClass } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import type { Prefab } from '#engine/layout/Prefab';
import type { Point } from '#engine/scene/BaseNode';
import type { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';
import { ScrollEvent, type ScrollView } from '#engine/scroll/ScrollView';
import type { BtnEventType, GameButton } from '#extension/component/GameButton';
import { TappableList } from '#extension/component/TappableList';
import type { Events } from '#extension/event/withEvents';
import {
  computeListGeometry,
  type LineUp,
  type ListGeometry,
  nearestScrollOffset,
  positionOf,
  type Range,
  rangeOf,
  wholeRange,
} from './geometry';
import type { EntranceListener } from './ItemEntrance';
import { type ItemComponent, ItemNodePool } from './ItemNodePool';
import { ListEvent } from './ListEvent';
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
  /** Whether scrolling ends as soon as the whole item is visible. */
  readonly isShort?: boolean;
}

const noArrangement: LineUp = {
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
  /** Parent of the items. The list positions them itself, with the settings of the content's `Arrangement`. */
  content: Node | null = null;
  scrollerView: ScrollView | null = null;
  /** Template of the items. Each item is a copy of its current state. */
  item: Node | null = null;
  /** Prefab of the items, for lists without a template. */
  itemPrefab: Prefab | null = null;
  itemPrefabScale = 1;
  /** Class name of the component that shows an entry. A class set by code takes precedence. */
  itemComponentName = '';
  /** Shown while there are no entries. */
  emptyTip: Node | null = null;
  /** Whether to centre the items if they are shorter than the view. */
  autoFitCenter = false;
  /** Maximum number of items created per frame. */
  onceCreateCount = 5;
  /**
   * Whether the first items rise into place: `oncePlayCount` at a time, with `animationInterval` seconds between them.
   * If `oncePlayCount` is 0, all items of a line rise together.
   */
  needPlayAnimation = false;
  animationInterval = 0.1;
  oncePlayCount = 1;
  /** Whether only visible entries have an item. */
  useVirtualLayout = true;
  /** Number of frames between setting new entries and showing them. */
  delayFrame = 1;
  hasPlayAnimation = false;

  private entries: unknown[] = [];
  private readonly items = new ItemNodePool(this);
  private readonly window = new VisibleItems(this, this.items);
  private plan: ListGeometry | null = null;
  private range: Range | null = null;
  private isStale = false;
  private isMoved = false;
  private wait = 0;
  /** Scroll target that waits until the positions are known. */
  private awaited: ScrollTarget | null = null;

  get dataProvider(): unknown[] {
    return this.entries;
  }

  set dataProvider(entries: unknown[]) {
    this.entries = entries ?? [];
    this.isStale = true;
    this.wait = this.delayFrame;
  }

  get colCount(): number {
    return this.plan?.columns ?? 0;
  }
  get rowCount(): number {
    return this.plan?.rows ?? 0;
  }
  get beginShowIndex(): number {
    return this.range?.begin ?? -1;
  }
  get endShowIndex(): number {
    return this.range?.end ?? -1;
  }
  get shownItems(): Iterable<Node> {
    return this.window.nodes;
  }
  get shownComponents(): ItemComponent[] {
    return [...this.shownItems].map((node) => this.items.componentOf(node)).filter((component) => component !== null);
  }

  setItemComponent(type: Concrete<Component>): void {
    this.items.type = type;
  }

  replaceAll(entries: unknown[]): void {
    this.dataProvider = entries;
  }

  updateItem(index: number, entry: unknown): void {
    if (index < 0 || index >= this.entries.length) return;
    this.entries[index] = entry;
    const node = this.window.get(index);
    if (node && !this.isStale) this.items.show(node, index, entry);
  }

  /** Updates sizes, positions and items immediately. */
  updateLayout(): void {
    this.isStale = false;
    if (this.emptyTip) this.emptyTip.active = this.entries.length === 0;
    if (!this.hasPlayAnimation) this.window.entrance.begin();
    const geometry = this.layOut();
    this.window.renew(this.findRange(geometry), geometry);
    this.fill(geometry);
  }

  /** Position of an entry's item in the content, even if it isn't visible. */
  getItemPosition(index: number): Point | null {
    return positionOf(this.makePlan(), index);
  }

  getItemByIndex(index: number): Node | null {
    return this.window.get(index);
  }

  /** Scrolls until an item is at the start of the view, or as near as possible. */
  scrollToIndex(index: number, seconds = 0): void {
    this.scrollTo({ index, seconds });
  }

  /** Scrolls only as far as necessary to show a whole item. */
  bringIntoSight(index: number, seconds = 0): void {
    this.scrollTo({ index, seconds, isShort: true });
  }

  setItemOpenAniStartCallback(callback: EntranceListener | null): void {
    this.window.entrance.onStart = callback;
  }

  setItemOpenAniCompleteCallback(callback: EntranceListener | null): void {
    this.window.entrance.onComplete = callback;
  }

  setitemOpenAniDoneImmediatelyCallback(callback: EntranceListener | null): void {
    this.window.entrance.onCut = callback;
  }

  onAnimationDoneImmediately(item: Node): void {
    this.window.entrance.onCut?.(item);
  }

  onScrollerChange(): void {
    this.isMoved = true;
  }

  override onLoad(): void {
    this.items.nameType(this.itemComponentName);
    if (this.item) this.item.active = false;
    const arrangement = this.content?.getComponent(Arrangement);
    if (arrangement) arrangement.enabled = false;
  }

  override lateUpdate(dt: number): void {
    this.window.entrance.update(dt);
    if (this.isStale) {
      // Waits while an item is pressed, so that the tap counts for the entry that the player saw.
      if (!pointer.isPressing(this.node) && this.wait-- <= 0) this.updateLayout();
    } else if (this.isMoved && this.plan) {
      this.fill(this.plan);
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
    if (!this.items.areShared) return;
    this.window.clear();
    this.isStale = true;
  }

  protected override dispose(): void {
    this.items.clear();
    this.clearListeners();
  }

  /** Called by the items' buttons. */
  onTap(event: BtnEventType, [{ node }]: [GameButton]): void {
    const item = this.items.componentOf(node);
    if (item) this.emitTap(event, item.index, item.data);
  }

  protected override enableTaps(): void {
    this.window.listenForTaps();
  }

  private makePlan(): ListGeometry {
    const { content, scrollerView, autoFitCenter } = this;
    return computeListGeometry({
      lineUp: content?.getComponent(Arrangement) ?? noArrangement,
      count: this.entries.length,
      item: this.items.measure(),
      content: content ?? this.node,
      view: scrollerView?.node ?? null,
      autoFitCenter,
    });
  }

  private layOut(): ListGeometry {
    const geometry = this.makePlan();
    const { content } = this;
    if (content && geometry.isSideways) content.width = geometry.width;
    else if (content && geometry.type !== 'none') content.height = geometry.height;
    this.plan = geometry;
    this.scrollToAwaited(geometry);
    return geometry;
  }

  private scrollTo(target: ScrollTarget): void {
    this.awaited = target;
    if (this.plan && !this.isStale) this.scrollToAwaited(this.plan);
  }

  private scrollToAwaited(geometry: ListGeometry): void {
    const { awaited, scrollerView: view } = this;
    this.awaited = null;
    const itemPosition = awaited && positionOf(geometry, awaited.index);
    const firstPosition = positionOf(geometry, 0);
    if (!itemPosition || !firstPosition || !view) return;
    const [x, y] = [itemPosition.x - firstPosition.x, firstPosition.y - itemPosition.y];
    const currentOffset = view.getScrollOffset();
    const { width, height } = view.node;
    if (awaited.isShort)
      view.scrollToOffset(
        nearestScrollOffset(x, geometry.x, width, -currentOffset.x),
        nearestScrollOffset(y, geometry.y, height, currentOffset.y),
        awaited.seconds,
      );
    else view.scrollToOffset(x, y, awaited.seconds);
  }

  private findRange(geometry: ListGeometry): Range {
    const { scrollerView } = this;
    if (!scrollerView || !this.useVirtualLayout) return wholeRange(geometry);
    // Ignores the distance by which the player has pulled the content beyond its end.
    const offset = scrollerView.getScrollOffset();
    const maxOffset = scrollerView.getMaxScrollOffset();
    return rangeOf(geometry, Math.min(-offset.x, maxOffset.x), Math.min(offset.y, maxOffset.y));
  }

  private fill(geometry: ListGeometry): void {
    this.range = this.findRange(geometry);
    this.isMoved = !this.window.fill(this.range, geometry);
    if (this.isMoved) return;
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
    this.isStale = true;
    this.wait = 0;
  }
}
