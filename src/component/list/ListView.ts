import type { Arrangement } from '#engine/arrange/Arrangement';
import { arranger } from '#engine/arrange/arranger';
import { type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import type { Prefab } from '#engine/layout/Prefab';
import type { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import type { ScrollView } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';
import { type ItemComponent, ItemNodePool } from './ItemNodePool';
import { ItemScroller, isTooLong } from './ItemScroller';
import { ListEvent } from './ListEvent';
import { isSelected, SelectType, select, showSelected } from './selection';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ListView: ListView;
  }
}

/**
 * A short list with one item per entry, even for those that aren't visible. Use `ScrollerListComponent` for long lists.
 * The node emits `ListItemTouched` when the player selects an item.
 */
@RefClass
export class ListView extends BaseComponent {
  /** Component that arranges the items. The items become children of its node. */
  content: Arrangement | null = null;
  /** Template of the items. It is copied for each item, including changes that code has made to it. */
  item: Node | null = null;
  /** Prefab of the items, for lists without a template. */
  itemPrefab: Prefab | null = null;
  itemPrefabScale = 1;
  /** Scroll view around the content. Other code can use it to switch off scrolling. */
  scrollView: ScrollView | null = null;
  /** Hint that is shown while the list has no entries. */
  emptyTip: Node | null = null;
  /** Class name of the component that shows an entry. A class set by code takes precedence. */
  _itemComponentName = '';
  selectType = SelectType.Single;
  /**
   * Maximum length of the list in pixels: the width of a row, or the height of a column. If the items need more space,
   * the list scrolls. If 0, a row can be as wide as the surrounding nodes allow, and a column has no limit.
   */
  room = 0;
  /** Number of items created at a time; 0 creates all at once. */
  maxCountPerProcess = 0;
  /** Number of frames between two groups of new items, if `maxCountPerProcess` isn't 0. */
  framePreProcess = 1;

  private entries: unknown[] = [];
  private readonly nodes: Node[] = [];
  private readonly itemPool = new ItemNodePool(this);
  private isDirty = false;
  /** Number of entries whose items are up to date. */
  private shownCount = 0;
  private framesToWait = 0;
  /** Scroll view for the items. It is created when the items need more than the available space. */
  private scroller: ItemScroller | null = null;

  get dataProvider(): unknown[] {
    return this.entries;
  }

  set dataProvider(entries: unknown[]) {
    this.entries = entries ?? [];
    this.updateRender();
  }

  /** Sets the entries and creates all items again. */
  set reSetDataProvider(entries: unknown[]) {
    this.removeItemsFrom(0);
    this.itemPool.clear();
    this.dataProvider = entries;
  }

  get itemWidth(): number {
    return (this.nodes[0] ?? this.item)?.width ?? 0;
  }

  get itemHeight(): number {
    return (this.nodes[0] ?? this.item)?.height ?? 0;
  }

  setItemComponent(type: ConcreteClass<Component>): void {
    this.itemPool.type = type;
  }

  /** Updates all items before the next frame is drawn. */
  updateRender(): void {
    this.isDirty = true;
    this.shownCount = 0;
    this.framesToWait = 0;
  }

  updateOneItem(index: number, entry: unknown): void {
    if (index < 0 || index >= this.entries.length) return;
    this.entries[index] = entry;
    if (index < this.shownCount) this.showEntry(index);
  }

  getItemCompByIndex(index: number): ItemComponent | null {
    const node = this.nodes[index];
    return node ? this.itemPool.componentOf(node) : null;
  }

  setItemSelect(index: number, on: boolean): void {
    select(this.entries[index], on);
    this.updateSelection(index);
  }

  getSelectedData(): unknown[] {
    return this.entries.filter(isSelected);
  }

  /** Returns the items to the pool that several lists share. */
  onClose(): void {
    this.removeItemsFrom(0);
    this.isDirty = false;
  }

  override onLoad(): void {
    this.itemPool.setTypeByName(this._itemComponentName);
    if (this.item) this.item.active = false;
  }

  override lateUpdate(): void {
    // Waits while an item is pressed, so that the tap counts for the entry that the player saw.
    if (!this.isDirty || pointer.isPressing(this.node) || this.framesToWait-- > 0) return;
    this.redraw();
  }

  /**
   * Makes the list scroll if its items are too long. Called after all nodes have been arranged, when their sizes are
   * known.
   */
  onArranged(): void {
    const { content, scroller } = this;
    if (scroller) scroller.fit();
    else if (content && isTooLong(content, this.room)) this.startScrolling(content);
  }

  protected override attach(): void {
    this.isDirty ||= this.shownCount < this.entries.length;
  }

  protected override detach(): void {
    super.detach();
    if (this.itemPool.isShared) this.onClose();
  }

  protected override dispose(): void {
    this.itemPool.clear();
  }

  private redraw(): void {
    const { entries, nodes, maxCountPerProcess: maxCount } = this;
    this.removeItemsFrom(entries.length);
    for (let createdCount = 0; this.shownCount < entries.length; this.shownCount++) {
      if (this.shownCount >= nodes.length) {
        if (maxCount > 0 && createdCount++ === maxCount) break;
        this.addItem();
      }
      this.showEntry(this.shownCount);
    }
    this.isDirty = this.shownCount < entries.length;
    this.framesToWait = this.framePreProcess - 1;
    if (this.emptyTip) this.emptyTip.active = entries.length === 0;
    arranger.requestOnArranged(this);
  }

  private startScrolling(content: Arrangement): void {
    this.removeItemsFrom(0);
    this.scroller = new ItemScroller(content, this.room);
    this.redraw();
  }

  private showEntry(index: number): void {
    this.itemPool.show(this.nodes[index], index, this.entries[index]);
    this.updateSelection(index);
  }

  private updateSelection(index: number): void {
    const item = this.getItemCompByIndex(index);
    if (item) showSelected(item, isSelected(this.entries[index]));
  }

  private addItem(): void {
    const node = this.itemPool.take();
    this.nodes.push(node);
    (this.scroller?.items ?? this.content?.node ?? this.node).addChild(node);
    node.on(ListEvent.ListItemTouched, this.onItemTouched, this);
  }

  private removeItemsFrom(count: number): void {
    for (const node of this.nodes.splice(count)) {
      node.off(ListEvent.ListItemTouched, this.onItemTouched, this);
      this.itemPool.release(node);
    }
    this.shownCount = Math.min(this.shownCount, count);
  }

  private onItemTouched(index: number, on?: boolean): void {
    if (on && this.selectType === SelectType.Single) {
      const selectedEntry = this.getItemCompByIndex(index)?.data;
      this.entries.forEach((entry, other) => {
        if (entry !== selectedEntry && isSelected(entry)) this.setItemSelect(other, false);
      });
    }
    this.updateSelection(index);
    this.node.emit(ListEvent.ListItemTouched, index, on);
  }
}
