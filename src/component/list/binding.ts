import type { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import { hasSource } from '#extension/component/withSource';
import { LogMgr } from '#extension/event/LogMgr';

/**
 * Values that a row's method returns for a node. Each key is a property of one of the node's components, or of the node
 * itself, such as `active`.
 */
export type BoundValues = Record<string, unknown>;

export interface Binding {
  node: Node;
  operation: string;
}

const LIFECYCLE_HOOKS = new Set(['onLoad', 'onEnable', 'start', 'update', 'lateUpdate', 'onDisable', 'onDestroy']);
const methodNamesByClass = new WeakMap<object, Set<string>>();

/** Names of the methods that a row's own classes define. Methods of the base class are never bound to nodes. */
function getRowMethodNames(row: Component, base: object): Set<string> {
  const type = row.constructor;
  let found = methodNamesByClass.get(type);
  if (found) return found;
  found = new Set();
  for (let proto = type.prototype; proto !== base; proto = Object.getPrototypeOf(proto)) {
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(proto))) {
      if (typeof value === 'function' && !(name in base) && !LIFECYCLE_HOOKS.has(name)) found.add(name);
    }
  }
  methodNamesByClass.set(type, found);
  return found;
}

/** Whether a node fills its children itself, as cells, rows and lists do. */
const fillsItsChildren = (node: Node): boolean =>
  node.components.some((candidate) => 'data' in candidate || 'dataProvider' in candidate);

/** All nodes that a row fills itself, parents before their children. */
export function getRowNodes(parent: Node, found: Node[] = []): Node[] {
  for (const node of parent.children) {
    found.push(node);
    if (!fillsItsChildren(node)) getRowNodes(node, found);
  }
  return found;
}

/** Binds each node to the row's method of the same name, if there is one. */
export function bindNodesByName(
  row: Component,
  nodes: readonly Node[],
  rowType: abstract new () => Component,
): Binding[] {
  const names = getRowMethodNames(row, rowType.prototype);
  return nodes.filter(({ name }) => names.has(name)).map((node) => ({ node, operation: node.name }));
}

/** Sets each value on the component that has this property, or else on the node. Returns the changed components. */
export function applyValues(node: Node, values: BoundValues): Set<Component> {
  const changed = new Set<Component>();
  for (const [name, value] of Object.entries(values)) {
    const component = node.components.find((candidate) => name in candidate);
    if (component) changed.add(component);
    const target = component ?? node;
    // Uses `replace`, which hides the old picture while the new one loads, because the old picture may belong to
    // another entry.
    if (name === 'source' && hasSource(target)) target.replace(String(value ?? ''));
    else if (name in target) Reflect.set(target, name, value);
    else LogMgr.logError(`Neither the node "${node.name}" nor its components have a property "${name}"`);
  }
  return changed;
}
