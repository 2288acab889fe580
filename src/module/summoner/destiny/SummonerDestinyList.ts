import { ItemNodePool } from '#component/list/ItemNodePool';
import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { ScrollEvent, type ScrollView } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';
import { getPathHeight, getPathPosition, START_POSITION } from './destinyPath';
import type { DestinyEntry } from './SummonerDestinyItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SummonerDestinyList: SummonerDestinyList;
  }
}

const PASSED_COLOR = 0xffffff;
const UPCOMING_COLOR = 0xaaaaaa;
/** Half the height of a destiny point including its text, in pixels. */
const ITEM_HALF_HEIGHT = 90;

/** List of destiny points along a winding path. Only visible points have nodes. */
@RefClass
export class SummonerDestinyList extends BaseComponent {
  scrollView: ScrollView | null = null;
  /** Parent of the points. */
  itemContent: Node | null = null;
  item: Node | null = null;
  readonly itemPrefab = null;
  readonly itemPrefabScale = 1;
  /** Parent of the lines between the points. */
  pointContent: Node | null = null;
  /** Template for the line between two points. It is drawn towards the right. */
  point: Node | null = null;
  /** Whether the path begins at the lower edge. */
  bottomToTop = false;

  private _dataProvider: readonly DestinyEntry[] = [];
  /** Height of the whole path. */
  private contentHeight = getPathHeight(0);
  private readonly _itemPool = new ItemNodePool(this);
  private readonly shownItems = new Map<number, Node>();
  private _dataDirty = false;
  private _scrollDirty = false;
  private pendingScroll: { index: number; seconds: number } | null = null;

  set dataProvider(entries: readonly DestinyEntry[]) {
    this._dataProvider = entries;
    this.contentHeight = getPathHeight(entries.length);
    this._dataDirty = true;
  }

  /** Scrolls a point to the middle in the next `lateUpdate`, when the positions are known. */
  scrollToIndex(index: number, seconds = 0): void {
    this.pendingScroll = { index, seconds };
  }

  /** Returns the position of a point in the scroll content. The index −1 stands for the start of the path. */
  getPointPosition(index: number): Point {
    const { x, y } = index < 0 ? START_POSITION : getPathPosition(index);
    return { x, y: this.bottomToTop ? -y - this.contentHeight : y };
  }

  override onLoad(): void {
    this.item!.active = false;
    this.point!.active = false;
  }

  override onEnable(): void {
    this.listen(this.scrollView!.node, ScrollEvent.Scrolling, this._onScrolling);
    this._scrollDirty = true;
  }

  override lateUpdate(): void {
    if (this._dataDirty) this.scrollView!.content!.height = this.contentHeight;
    if (this.pendingScroll) this.scrollToPending(this.pendingScroll);
    if (!this._dataDirty && !this._scrollDirty) return;
    this.showItems();
    this._updatePointContent();
    this._dataDirty = false;
    this._scrollDirty = false;
  }

  protected override dispose(): void {
    this._itemPool.clear();
  }

  private _onScrolling(): void {
    this._scrollDirty = true;
  }

  private scrollToPending({ index, seconds }: { index: number; seconds: number }): void {
    this.pendingScroll = null;
    this._scrollDirty = true;
    this.scrollView!.scrollToOffset(0, -this.getPointPosition(index).y - this.scrollView!.node.height / 2, seconds);
  }

  private isVisible(index: number): boolean {
    if (index >= this._dataProvider.length) return false;
    const distanceFromTop = -this.getPointPosition(index).y - this.scrollView!.getScrollOffset().y;
    return distanceFromTop > -ITEM_HALF_HEIGHT && distanceFromTop < this.scrollView!.node.height + ITEM_HALF_HEIGHT;
  }

  private showItems(): void {
    for (const [index, node] of this.shownItems) if (!this.isVisible(index)) this._delNode(index, node);
    for (const [index, entry] of this._dataProvider.entries()) {
      const existingNode = this.shownItems.get(index);
      if (existingNode ? !this._dataDirty : !this.isVisible(index)) continue;
      const node = existingNode ?? this.addNode(index);
      this._itemPool.show(node, index, entry);
    }
  }

  private addNode(index: number): Node {
    const node = this._itemPool.take();
    const { x, y } = this.getPointPosition(index);
    node.setPosition(x, y);
    this.itemContent!.addChild(node);
    this.shownItems.set(index, node);
    return node;
  }

  private _delNode(index: number, node: Node): void {
    this.shownItems.delete(index);
    this._itemPool.release(node);
  }

  /** Draws the lines between all visible points, and the line from the last visible point to the next one. */
  private _updatePointContent(): void {
    const indexes = [...this.shownItems.keys()];
    const [firstIndex, lastIndex] = [Math.min(...indexes), Math.max(...indexes)];
    const segments = this.pointContent!.children;
    let count = 0;
    for (let to = Math.max(1, firstIndex); to <= lastIndex + 1 && to < this._dataProvider.length; to++) {
      const segment = segments[count++] ?? this.addSegment();
      const { actived, selected } = this._dataProvider[to];
      this.placeSegment(segment, this.getPointPosition(to - 1), this.getPointPosition(to));
      segment.color = actived || selected ? PASSED_COLOR : UPCOMING_COLOR;
    }
    // Hides the lines that aren't needed now.
    for (const [i, segment] of segments.entries()) segment.active = i < count;
  }

  private addSegment(): Node {
    const segment = clone(this.point!);
    this.pointContent!.addChild(segment);
    return segment;
  }

  private placeSegment(segment: Node, from: Point, to: Point): void {
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    segment.setPosition(from.x, from.y);
    segment.width = Math.hypot(dx, dy);
    segment.angle = (Math.atan2(dy, dx) * 180) / Math.PI;
  }
}
