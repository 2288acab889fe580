import type { Class } from '#engine/base/ClassUtils';
import type { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import { LogMgr } from '../event/LogMgr';

/**
 * Finds nodes and components of a layout by node name. If several nodes have the same name, the first in tree order is
 * used.
 */
export class ResBase {
  private readonly nodesByName = new Map<string, Node>();

  constructor(readonly root: Node) {
    this.indexNodes(root);
  }

  getNode(name: string): Node | null {
    return this.nodesByName.get(name) ?? null;
  }

  getComponent<T extends Component>(name: string, type: Class<T>): T | null {
    return this.getNode(name)?.getComponent(type) ?? null;
  }

  /**
   * Returns a component that the view requires. If it is missing, logs an error and adds an empty one, so that the view
   * keeps working.
   */
  requireComponent<T extends Component>(name: string, type: Class<T>): T {
    const component = this.getComponent(name, type);
    if (component) return component;
    LogMgr.logError(`Layout ${this.root.name} has no ${type.name} "${name}"`);
    const node = this.getNode(name) ?? this.root;
    return node.addComponent(type as new () => T);
  }

  private indexNodes(node: Node): void {
    if (!this.nodesByName.has(node.name)) this.nodesByName.set(node.name, node);
    for (const child of node.children) this.indexNodes(child);
  }
}
