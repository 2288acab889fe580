import { ClassUtils, type Concrete } from '#engine/base/ClassUtils';
import type { Prefab } from '#engine/layout/Prefab';
import type { Component } from '#engine/scene/Component';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { LogMgr } from '#extension/event/LogMgr';
import { NodePoolForListHelper } from '#extension/pool/NodePoolForListHelper';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';
import type { Box } from './geometry';

/** What a list hands its entries to. */
export interface ItemComponent extends Component {
  data: unknown;
  index: number;
  /** Components that show whether their entry is chosen have it. */
  isSelect?: boolean;
}

/** An item that fails shows what it can and keeps no other from its entry. */
export function showEntry(component: ItemComponent, index: number, entry: unknown): void {
  try {
    component.index = index;
    component.data = entry;
  } catch (error) {
    LogMgr.logError(`${ClassUtils.getClassName(component)} can't show entry ${index}:`, error);
  }
}

/** Where a list's items come from, as its layout says. */
export interface ItemSource extends Component {
  item: Node | null;
  itemPrefab: Prefab | null;
  itemPrefabScale: number;
}

/** Makes the item nodes of a list, keeps the spare ones, and hands the entries to their components. */
export class ItemNodePool {
  /** The class of the component that gets the entries, where it is not the item's own renderer. */
  type: Concrete<Component> | null = null;
  private readonly spares: Node[] = [];
  private box: Box | null = null;

  constructor(private readonly list: ItemSource) {}

  /** For a layout that names the class; code that set one goes before it. */
  nameType(name: string): void {
    if (this.type || !name) return;
    this.type = ClassUtils.getClass<Component>(name) ?? null;
    if (!this.type) LogMgr.logError(`List "${this.list.node.name}" wants items of an unknown class "${name}"`);
  }

  /** Whether the nodes go to others once the list is no longer shown. */
  get areShared(): boolean {
    return this.pool !== null;
  }

  /** The size of an item: that of the template, or of the first one made. */
  measure(): Box {
    const { item } = this.list;
    if (item) return item;
    if (!this.box) {
      const node = this.take();
      const { anchorX, anchorY, scale } = node;
      this.box = { width: node.width * scale, height: node.height * scale, anchorX, anchorY };
      this.giveBack(node);
    }
    return this.box;
  }

  /** A node for an item, still without a parent. */
  take(): Node {
    const { pool } = this;
    const node = this.spares.pop() ?? (pool ? pool.take(() => this.make()) : this.make());
    node.active = true;
    return node;
  }

  /** The node leaves the scene; it is used again here, or by whoever shares the list's pool. */
  giveBack(node: Node): void {
    const { pool } = this;
    if (pool) {
      pool.giveBack(node);
    } else {
      node.removeFromParent();
      this.spares.push(node);
    }
  }

  /** Lets the spare nodes go: they are no part of the scene that is destroyed with the list. */
  clear(): void {
    for (const node of this.spares.splice(0)) node.destroy();
  }

  /** The component that gets the entry. Where only the list's owner names its class, it comes to the node here. */
  componentOf(node: Node): ItemComponent | null {
    const { type } = this;
    if (!type) return node.getComponent(BaseItemRenderComponent);
    return (node.getComponent(type) ?? node.addComponent(type)) as ItemComponent;
  }

  show(node: Node, index: number, entry: unknown): void {
    const component = this.componentOf(node);
    if (component) showEntry(component, index, entry);
  }

  private get pool(): NodePoolForListHelper | null {
    return this.list.getComponent(NodePoolForListHelper);
  }

  private make(): Node {
    const { item, itemPrefab, itemPrefabScale } = this.list;
    if (item) return clone(item);
    if (!itemPrefab) throw new Error(`List "${this.list.node.name}" has neither a template nor a prefab for items`);
    const node = itemPrefab.instantiate();
    node.scale = itemPrefabScale;
    return node;
  }
}
