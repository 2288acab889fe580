import { pointer } from '#engine/input/Pointer';
import type { Node } from '#engine/scene/Node';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { ItemEntrance } from './ItemEntrance';
import type { ItemNodePool } from './ItemNodePool';
import { isInRange, itemsPerLine, type ListGeometry, positionOf, type VisibleRange } from './listGeometry';
import type { ScrollerListComponent } from './ScrollerListComponent';

/** Visible items of a list, by the index of their entry. */
export class VisibleItems {
  readonly entrance = new ItemEntrance();
  private readonly nodesByIndex = new Map<number, Node>();
  /** Items that are no longer visible and will be reused for other entries. */
  private readonly freeNodes: Node[] = [];

  constructor(
    private readonly list: ScrollerListComponent,
    private readonly itemPool: ItemNodePool,
  ) {}

  get nodes(): Iterable<Node> {
    return this.nodesByIndex.values();
  }

  get(index: number): Node | null {
    return this.nodesByIndex.get(index) ?? null;
  }

  /** Updates all items after entries or positions have changed. */
  updateAll(range: VisibleRange, geometry: ListGeometry): void {
    this.freeHiddenItems(range, geometry);
    for (const [index, node] of this.nodesByIndex) this.show(node, index, geometry);
  }

  /**
   * Creates or reuses items for entries that have become visible. Returns false if some are still missing, since only a
   * few items are created per frame.
   */
  fill(range: VisibleRange, geometry: ListGeometry): boolean {
    const { nodesByIndex, freeNodes } = this;
    this.freeHiddenItems(range, geometry);
    let remainingCount = Math.max(1, this.list.onceCreateCount);
    for (let index = range.begin; index < range.end; index++) {
      if (nodesByIndex.has(index) || !isInRange(index, range, geometry)) continue;
      if (freeNodes.length === 0 && remainingCount-- === 0) return false;
      const node = freeNodes.pop() ?? this.createItem();
      nodesByIndex.set(index, node);
      this.show(node, index, geometry);
    }
    while (freeNodes.length > 0) this.release(freeNodes.pop()!);
    return true;
  }

  clear(): void {
    for (const node of this.nodesByIndex.values()) this.release(node);
    this.nodesByIndex.clear();
  }

  /** Makes the existing items report taps to the list. */
  listenForTaps(): void {
    for (const node of this.nodesByIndex.values()) this.listenForTap(node);
  }

  /**
   * Frees the items that are no longer visible. An item that is being pressed keeps its entry until the finger is
   * lifted.
   */
  private freeHiddenItems(range: VisibleRange, geometry: ListGeometry): void {
    for (const [index, node] of this.nodesByIndex) {
      if (isInRange(index, range, geometry) || pointer.isPressing(node)) continue;
      this.nodesByIndex.delete(index);
      this.freeNodes.push(node);
    }
  }

  private show(node: Node, index: number, geometry: ListGeometry): void {
    const { list, entrance } = this;
    const position = positionOf(geometry, index);
    const isNew = list.needPlayAnimation && !list.hasPlayAnimation;
    if (isNew || !position || !entrance.isMovingTo(node, position)) {
      entrance.skip(node);
      if (position) node.setPosition(position.x, position.y);
    }
    this.itemPool.show(node, index, list.dataProvider[index]);
    if (isNew) entrance.play(node, list.animationInterval, list.oncePlayCount || itemsPerLine(geometry));
  }

  private createItem(): Node {
    const { list } = this;
    const node = this.itemPool.take();
    (list.content ?? list.node).addChild(node);
    if (list.hasTapListeners) this.listenForTap(node);
    return node;
  }

  private release(node: Node): void {
    this.entrance.skip(node);
    node.getComponent(GameButton)?.removeListener(BtnEventType.OnTouchTap, this.list.onTap, this.list);
    this.itemPool.release(node);
  }

  private listenForTap(node: Node): void {
    const button = node.getComponent(GameButton) ?? node.addComponent(GameButton);
    button.addListener(BtnEventType.OnTouchTap, this.list.onTap, this.list);
  }
}
