import { pointer } from '#engine/input/Pointer';
import type { Node } from '#engine/scene/Node';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { isInRange, itemsPerLine, type ListGeometry, positionOf, type Range } from './geometry';
import { ItemEntrance } from './ItemEntrance';
import type { ItemNodePool } from './ItemNodePool';
import type { ScrollerListComponent } from './ScrollerListComponent';

/** Visible items of a list, by the index of their entry. */
export class VisibleItems {
  readonly entrance = new ItemEntrance();
  private readonly shown = new Map<number, Node>();
  /** Items that are no longer visible and will be reused for other entries. */
  private readonly free: Node[] = [];

  constructor(
    private readonly list: ScrollerListComponent,
    private readonly items: ItemNodePool,
  ) {}

  get nodes(): Iterable<Node> {
    return this.shown.values();
  }

  get(index: number): Node | null {
    return this.shown.get(index) ?? null;
  }

  /** Updates all items after entries or positions have changed. */
  renew(range: Range, geometry: ListGeometry): void {
    this.dropOthers(range, geometry);
    for (const [index, node] of this.shown) this.show(node, index, geometry);
  }

  /**
   * Creates or reuses items for entries that have become visible. Returns false if some are still missing, since only a
   * few items are created per frame.
   */
  fill(range: Range, geometry: ListGeometry): boolean {
    const { shown, free } = this;
    this.dropOthers(range, geometry);
    let remainingCount = Math.max(1, this.list.onceCreateCount);
    for (let index = range.begin; index < range.end; index++) {
      if (shown.has(index) || !isInRange(index, range, geometry)) continue;
      if (free.length === 0 && remainingCount-- === 0) return false;
      const node = free.pop() ?? this.add();
      shown.set(index, node);
      this.show(node, index, geometry);
    }
    while (free.length > 0) this.release(free.pop()!);
    return true;
  }

  clear(): void {
    for (const node of this.shown.values()) this.release(node);
    this.shown.clear();
  }

  /** Makes the existing items report taps to the list. */
  listenForTaps(): void {
    for (const node of this.shown.values()) this.awaitTap(node);
  }

  /**
   * Frees the items that are no longer visible. An item that is being pressed keeps its entry until the finger is
   * lifted.
   */
  private dropOthers(range: Range, geometry: ListGeometry): void {
    for (const [index, node] of this.shown) {
      if (isInRange(index, range, geometry) || pointer.isPressing(node)) continue;
      this.shown.delete(index);
      this.free.push(node);
    }
  }

  private show(node: Node, index: number, geometry: ListGeometry): void {
    const { list, entrance } = this;
    const position = positionOf(geometry, index);
    const isNew = list.needPlayAnimation && !list.hasPlayAnimation;
    if (isNew || !position || !entrance.leadsTo(node, position)) {
      entrance.cut(node);
      if (position) node.setPosition(position.x, position.y);
    }
    this.items.show(node, index, list.dataProvider[index]);
    if (isNew) entrance.play(node, list.animationInterval, list.oncePlayCount || itemsPerLine(geometry));
  }

  private add(): Node {
    const { list } = this;
    const node = this.items.take();
    (list.content ?? list.node).addChild(node);
    if (list.isTouchable) this.awaitTap(node);
    return node;
  }

  private release(node: Node): void {
    this.entrance.cut(node);
    node.getComponent(GameButton)?.removeListener(BtnEventType.OnTouchTap, this.list.onTap, this.list);
    this.items.giveBack(node);
  }

  private awaitTap(node: Node): void {
    const button = node.getComponent(GameButton) ?? node.addComponent(GameButton);
    button.addListener(BtnEventType.OnTouchTap, this.list.onTap, this.list);
  }
}
