import { type Class, ClassUtils, type ConcreteClass } from '../base/ClassUtils';
import { Emitter, type EventHandler, type EventType } from '../base/Emitter';
import { Log } from '../base/Log';
import type { SpeedSource } from '../frame/SpeedSource';
import type { MaterialOverride } from '../render/Material';
import { BaseNode } from './BaseNode';
import type { Component } from './Component';
import { componentScheduler } from './componentScheduler';

let lastId = 0;

/** Events that a node emits on itself. */
export enum NodeEvent {
  SizeChanged = 'size-changed',
  ChildAdded = 'child-added',
  ChildRemoved = 'child-removed',
}

/** An element of the scene tree. Its components define what it shows and does. */
export class Node extends BaseNode {
  readonly uuid = `node-${++lastId}`;
  readonly children: readonly Node[] = [];
  readonly components: readonly Component[] = [];
  override parent: Node | null = null;
  /** If false, touches pass through the node and its descendants. */
  touchable = true;
  /** Component that draws the node. */
  renderer: { repaint(): void } | null = null;
  /** Shape to which the node and its descendants are clipped. */
  clip: { contains(x: number, y: number): boolean } | null = null;
  /**
   * Overrides the materials of the node and its descendants. A renderer uses the nearest override that applies to it.
   */
  materialOverride: MaterialOverride | null = null;
  /**
   * Speed of the skeletons and particles on the node and its descendants. Must be set before the node is added to the
   * scene.
   */
  speedSource: SpeedSource | null = null;

  private isSelfActive = true;
  private isActive = false;
  private isDestroyed = false;
  private isRemoved = false;
  private events: Emitter | null = null;

  constructor(public name = '') {
    super();
  }

  // The members below activate, deactivate and destroy the node.

  get active(): boolean {
    return this.isSelfActive;
  }
  set active(on: boolean) {
    if (this.isSelfActive === on) return;
    this.isSelfActive = on;
    this.view.visible = on;
    this.markShapeChanged();
    if (this.parent?.isActive) this.updateActive(on);
  }

  /** Whether the node is in the running scene, and neither the node nor an ancestor is inactive. */
  get activeInHierarchy(): boolean {
    return this.isActive;
  }

  /** False after `destroy`, although the node leaves the scene only at the end of the frame. */
  get isValid(): boolean {
    return !this.isDestroyed;
  }

  destroy(): void {
    if (this.isDestroyed) return;
    this.isDestroyed = true;
    componentScheduler.scheduleDestroy(this);
  }

  /** Makes this node the root of the running scene. */
  _enterScene(): void {
    this.updateActive(true);
  }

  _destroyNow(): void {
    if (this.isRemoved) return;
    this.removeFromParent();
    this.destroyBranch();
    this.view.destroy({ children: true });
  }

  private destroyBranch(): void {
    this.isRemoved = true;
    this.isDestroyed = true;
    for (const child of this.children) child.destroyBranch();
    for (const component of this.components.slice()) component._destroyNow();
    this.events?.clear();
  }

  /**
   * Updates whether the node and its descendants are active, and then notifies their components: parents first when
   * activated, children first when deactivated.
   */
  private updateActive(on: boolean): void {
    const changed: Node[] = [];
    this.collectChanged(on, changed);
    if (on) {
      for (const node of changed) node.syncComponents();
    } else {
      for (let i = changed.length - 1; i >= 0; i--) changed[i].syncComponents();
    }
  }

  private collectChanged(on: boolean, changed: Node[]): void {
    if (this.isActive === on || (on && !this.isSelfActive)) return;
    this.isActive = on;
    if (this.components.length > 0) changed.push(this);
    for (const child of this.children) child.collectChanged(on, changed);
  }

  private syncComponents(): void {
    const { components } = this;
    for (let i = 0; i < components.length; i++) components[i]._onNodeActiveChanged();
  }

  // The members below change and search the node tree.

  addChild(child: Node): void {
    this.insertChild(child, this.children.length);
  }

  insertChild(child: Node, index: number): void {
    if (child.parent === this) {
      child.siblingIndex = index;
      return;
    }
    child.removeFromParent();
    const position = Math.min(Math.max(0, index), this.children.length);
    (this.children as Node[]).splice(position, 0, child);
    this.view.addChildAt(child.view, position);
    child.parent = this;
    this.childrenVersion++;
    this.events?.emit(NodeEvent.ChildAdded, child);
    if (this.isActive) child.updateActive(true);
  }

  removeFromParent(): void {
    const { parent } = this;
    if (!parent) return;
    const siblings = parent.children as Node[];
    siblings.splice(siblings.indexOf(this), 1);
    parent.view.removeChild(this.view);
    this.parent = null;
    parent.childrenVersion++;
    parent.events?.emit(NodeEvent.ChildRemoved, this);
    if (this.isActive) this.updateActive(false);
  }

  destroyAllChildren(): void {
    for (const child of this.children) child.destroy();
  }

  get siblingIndex(): number {
    return this.parent ? this.parent.children.indexOf(this) : 0;
  }
  set siblingIndex(index: number) {
    const { parent } = this;
    if (!parent) return;
    const siblings = parent.children as Node[];
    const position = Math.min(Math.max(0, index), siblings.length - 1);
    if (siblings[position] === this) return;
    siblings.splice(siblings.indexOf(this), 1);
    siblings.splice(position, 0, this);
    parent.view.setChildIndex(this.view, position);
    parent.childrenVersion++;
  }

  /** Returns the first descendant with this name, in tree order. */
  find(name: string): Node | null {
    for (const child of this.children) {
      if (child.name === name) return child;
      const found = child.find(name);
      if (found) return found;
    }
    return null;
  }

  // The members below add and find components.

  /**
   * Returns the first component that belongs to a class or a subclass of it. The class can also be given by its
   * registered name.
   */
  getComponent<T extends Component>(type: Class<T> | string): T | null {
    const componentClass = typeof type === 'string' ? ClassUtils.getClass<T>(type) : type;
    if (!componentClass) return null;
    for (const component of this.components) if (component instanceof componentClass) return component as T;
    return null;
  }

  getComponentInChildren<T extends Component>(type: Class<T> | string): T | null {
    const ownComponent = this.getComponent(type);
    if (ownComponent) return ownComponent;
    for (const child of this.children) {
      const found = child.getComponentInChildren(type);
      if (found) return found;
    }
    return null;
  }

  getComponentsInChildren<T extends Component>(type: Class<T>, found: T[] = []): T[] {
    for (const component of this.components) if (component instanceof type) found.push(component as T);
    for (const child of this.children) child.getComponentsInChildren(type, found);
    return found;
  }

  /** Adds a component. `settings` contains properties that are set before the component loads. */
  addComponent<T extends Component>(type: ConcreteClass<T> | string, settings?: Partial<T>): T {
    const componentClass = typeof type === 'string' ? ClassUtils.getClass<T>(type) : type;
    if (!componentClass) throw new Error(`No component class "${type}" is registered`);
    this._require(componentClass);
    const component = this._attach(componentClass, settings);
    if (this.isActive) component._onNodeActiveChanged();
    return component;
  }

  /** Adds the components that this class requires on the same node, if they are missing. */
  _require(type: ConcreteClass<Component>): void {
    const { requires } = type as unknown as typeof Component;
    for (const requiredType of requires) if (!this.getComponent(requiredType)) this.addComponent(requiredType);
  }

  /**
   * Adds a component without loading it, and without the components that it requires. For code that creates whole
   * branches of nodes.
   */
  _attach<T extends Component>(type: ConcreteClass<T>, settings?: object, names?: readonly string[]): T {
    const component = new type();
    (component as { node: Node }).node = this;
    if (settings) component._applySettings(settings, names);
    (this.components as Component[]).push(component);
    return component;
  }

  _removeComponent(component: Component): void {
    const components = this.components as Component[];
    const position = components.indexOf(component);
    if (position >= 0) components.splice(position, 1);
  }

  // The members below handle events.

  on(type: EventType, handler: EventHandler, target?: unknown): void {
    if (this.isRemoved) {
      Log.warn(`Node "${this.name}" has been destroyed and emits no events: listening to ${type} has no effect`);
      return;
    }
    this.events ??= new Emitter();
    this.events.on(type, handler, target);
  }

  off(type: EventType, handler: EventHandler, target?: unknown): void {
    this.events?.off(type, handler, target);
  }

  emit(type: EventType, ...args: unknown[]): void {
    this.events?.emit(type, ...args);
  }

  /** Whether any of these events has a listener. */
  hasListeners(types: readonly EventType[]): boolean {
    if (this.events) for (const type of types) if (this.events.has(type)) return true;
    return false;
  }

  protected override onResize(): void {
    this.renderer?.repaint();
    this.events?.emit(NodeEvent.SizeChanged);
  }
}
