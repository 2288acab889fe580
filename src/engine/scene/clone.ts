import { Asset } from '../assets/Asset';
import { Component } from './Component';
import { Node } from './Node';

/** Copies a branch of nodes with the current settings of its components. */
export function clone(source: Node): Node {
  const copies = new Map<object, object>();
  const copy = copyNode(source, copies);
  for (const [original, copied] of copies)
    if (original instanceof Component) copySettings(original, copied as Component, copies);
  return copy;
}

function copyNode(source: Node, copies: Map<object, object>): Node {
  const copy = new Node(source.name);
  copies.set(source, copy);
  copy.setPosition(source.x, source.y);
  copy.setScale(source.scaleX, source.scaleY);
  copy.setSize(source.width, source.height);
  copy.setAnchor(source.anchorX, source.anchorY);
  copy.angle = source.angle;
  copy.opacity = source.opacity;
  copy.color = source.color;
  copy.renderable = source.renderable;
  copy.active = source.active;
  for (const component of source.components) {
    copies.set(component, copy._attach(component.constructor as new () => Component));
  }
  for (const child of source.children) copy.addChild(copyNode(child, copies));
  return copy;
}

function copySettings(source: Component, copy: Component, copies: Map<object, object>): void {
  copy._applySettings({}, source._settingNames);
  for (const name of [...settingsOf(source), ...source._settingNames]) {
    const value = Reflect.get(source, name);
    if (value === undefined || value === null || typeof value === 'function') continue;
    // Skips values that are already the same, because some setters would still have an effect. For example, setting an
    // empty path removes the picture.
    if (value === Reflect.get(copy, name)) continue;
    Reflect.set(copy, name, replaceReferences(value, copies));
  }
  // Copies plain fields only if the component hasn't loaded yet. After that, they also contain state that must not be
  // shared, such as tweens.
  if (source._hasLoaded) return;
  for (const name of Object.keys(source)) {
    const value = Reflect.get(source, name);
    const copyValue = Reflect.get(copy, name);
    if (Object.is(value, copyValue) || baseFields.has(name) || !isSetting(value, copyValue)) continue;
    Reflect.set(copy, name, replaceReferences(value, copies));
  }
}

/** Replaces references to the original nodes and components by references to their copies. */
function replaceReferences(value: unknown, copies: Map<object, object>): unknown {
  if (Array.isArray(value)) return value.map((element) => copies.get(element) ?? element);
  return copies.get(value as object) ?? value;
}

/** Whether the value of a field was set from outside. Any other object was created by the component for its own use. */
function isSetting(value: unknown, copyValue: unknown = {}): boolean {
  if (Array.isArray(value)) return value.every((element) => isSetting(element));
  if (value instanceof Node || value instanceof Component || value instanceof Asset) return true;
  return copyValue === null || (typeof value !== 'function' && (typeof value !== 'object' || value === null));
}

/** Fields that every component has. */
const baseFields = new Set(['node', ...Object.keys(new (class extends Component {})())]);

const settingsByClass = new WeakMap<object, Set<string>>();

/** Names of the component's properties that can be both read and set. */
function settingsOf(component: Component): Set<string> {
  const type = component.constructor;
  let names = settingsByClass.get(type);
  if (!names) {
    names = new Set();
    for (let proto = type.prototype; proto !== Component.prototype; proto = Object.getPrototypeOf(proto)) {
      for (const [name, property] of Object.entries(Object.getOwnPropertyDescriptors(proto))) {
        if (property.get && property.set) names.add(name);
      }
    }
    names.add('enabled');
    settingsByClass.set(type, names);
  }
  return names;
}
