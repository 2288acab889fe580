import { ClassUtils, type ConcreteClass } from '#engine/base/ClassUtils';
import type { Prefab } from '#engine/layout/Prefab';
import type { Component } from '#engine/scene/Component';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { LogMgr } from '#extension/event/LogMgr';
import { NodePoolForListHelper } from '#extension/pool/NodePoolForListHelper';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';
import type { SizeAndAnchor } from './listGeometry';

/** Component that shows an entry of a list. */
export interface ItemComponent extends Component {
  data: unknown;
  index: number;
  /** Whether the entry is selected. Missing in components that don't show this. */
  isSelect?: boolean;
}

/** Gives an entry to its component. Errors are logged, so that the other items still get their entries. */
export function showEntry(component: ItemComponent, index: number, entry: unknown): void {
  try {
    component.index = index;
    component.data = entry;
  } catch (error) {
    LogMgr.logError(`${ClassUtils.getClassName(component)} can't show entry ${index}:`, error);
  }
}

/** List component that provides a template or a prefab for its items. */
export interface ListWithTemplate extends Component {
  item: Node | null;
  itemPrefab: Prefab | null;
  itemPrefabScale: number;
}

/** Creates and reuses the item nodes of a list, and gives the entries to their components. */
export class ItemNodePool {
  /** Class of the component that gets the entries. If null, the item's own renderer is used. */
  type: ConcreteClass<Component> | null = null;
  private readonly freeNodes: Node[] = [];
  private itemSize: SizeAndAnchor | null = null;

  constructor(private readonly list: ListWithTemplate) {}

  /** Sets the component class by its name in the layout, unless code has already set a class. */
  setTypeByName(name: string): void {
    if (this.type || !name) return;
    this.type = ClassUtils.getClass<Component>(name) ?? null;
    if (!this.type) LogMgr.logError(`List "${this.list.node.name}" refers to an unknown item class "${name}"`);
  }

  /** Whether the item nodes come from a pool that other lists use as well. */
  get isShared(): boolean {
    return this.sharedPool !== null;
  }

  /** Returns the size of an item. Without a template, an item is created to measure it. */
  measureItem(): SizeAndAnchor {
    const { item } = this.list;
    if (item) return item;
    if (!this.itemSize) {
      const node = this.take();
      const { anchorX, anchorY, scale } = node;
      this.itemSize = { width: node.width * scale, height: node.height * scale, anchorX, anchorY };
      this.release(node);
    }
    return this.itemSize;
  }

  /** Returns an unused item node, or creates one. The node has no parent yet. */
  take(): Node {
    const { sharedPool } = this;
    const node = this.freeNodes.pop() ?? (sharedPool ? sharedPool.take(() => this.createNode()) : this.createNode());
    node.active = true;
    return node;
  }

  /** Removes a node from the scene, so that it can be reused. Lists that share a pool can reuse each other's nodes. */
  release(node: Node): void {
    const { sharedPool } = this;
    if (sharedPool) {
      sharedPool.giveBack(node);
    } else {
      node.removeFromParent();
      this.freeNodes.push(node);
    }
  }

  /** Destroys the unused nodes. They have no parent, so they aren't destroyed with the list. */
  clear(): void {
    for (const node of this.freeNodes.splice(0)) node.destroy();
  }

  /**
   * Returns the component that shows the entry on an item's node. The component is added if the node doesn't have it
   * yet.
   */
  componentOf(node: Node): ItemComponent | null {
    const { type } = this;
    if (!type) return node.getComponent(BaseItemRenderComponent);
    return (node.getComponent(type) ?? node.addComponent(type)) as ItemComponent;
  }

  show(node: Node, index: number, entry: unknown): void {
    const component = this.componentOf(node);
    if (component) showEntry(component, index, entry);
  }

  private get sharedPool(): NodePoolForListHelper | null {
    return this.list.getComponent(NodePoolForListHelper);
  }

  private createNode(): Node {
    const { item, itemPrefab, itemPrefabScale } = this.list;
    if (item) return clone(item);
    if (!itemPrefab) throw new Error(`List "${this.list.node.name}" has neither a template nor a prefab for items`);
    const node = itemPrefab.instantiate();
    node.scale = itemPrefabScale;
    return node;
  }
}
