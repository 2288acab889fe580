import type { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import { LogMgr } from '#extension/event/LogMgr';

/** What an operation of a row gives for a node: values of its component, or of the node itself, such as `active`. */
export type BoundValues = Record<string, unknown>;

export interface Binding {
  node: Node;
  operation: string;
}

const hooks = new Set(['onLoad', 'onEnable', 'start', 'update', 'lateUpdate', 'onDisable', 'onDestroy']);
const operations = new WeakMap<object, Set<string>>();

/** Operations that the classes of a row declare themselves: those of the base never answer to a node's name. */
function ownOperations(row: Component, base: object): Set<string> {
  const type = row.constructor;
  let found = operations.get(type);
  if (found) return found;
  found = new Set();
  for (let proto = type.prototype; proto !== base; proto = Object.getPrototypeOf(proto)) {
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(proto))) {
      if (typeof value === 'function' && !(name in base) && !hooks.has(name)) found.add(name);
    }
  }
  operations.set(type, found);
  return found;
}

/** The nodes of a row whose names are also names of its operations. What stands in a row within it is that one's own. */
export function bindByName(row: Component, rowType: abstract new () => Component): Binding[] {
  const names = ownOperations(row, rowType.prototype);
  const found: Binding[] = [];
  const search = (parent: Node) => {
    for (const node of parent.children) {
      if (names.has(node.name)) found.push({ node, operation: node.name });
      if (!node.getComponent(rowType)) search(node);
    }
  };
  if (names.size > 0) search(row.node);
  return found;
}

/** Sets each value on the component that has such a property, else on the node. Gives the components it set. */
export function applyValues(node: Node, values: BoundValues): Set<Component> {
  const changed = new Set<Component>();
  for (const [name, value] of Object.entries(values)) {
    const component = node.components.find((candidate) => name in candidate);
    if (component) changed.add(component);
    const target = component ?? node;
    if (name in target) Reflect.set(target, name, value);
    else LogMgr.logError(`Nothing on node "${node.name}" has a property "${name}"`);
  }
  return changed;
}
