import { type Class, ClassUtils, type ConcreteClass } from '../base/ClassUtils';
import { Log } from '../base/Log';
import { componentScheduler } from './componentScheduler';
import type { Node } from './Node';

const noSettingNames: readonly string[] = [];

type Hook = 'onLoad' | 'onEnable' | 'start' | 'onDisable' | 'onDestroy';

/**
 * Behaviour of a node. Its hooks run in this order: `onLoad` once, when the node first becomes active; `onEnable` and
 * `onDisable` alternately; `start` once, before the first update; `update` and `lateUpdate` in each frame; `onDestroy`
 * once.
 */
export abstract class Component {
  readonly node!: Node;
  private isSelfEnabled = true;
  private settingNames = noSettingNames;
  private isLoaded = false;
  private isStarted = false;
  private isRunning = false;
  private isDestroyed = false;
  private isRemoved = false;

  /** Component classes that are added to the same node if they are missing. */
  static readonly requires: readonly ConcreteClass<Component>[] = [];

  onLoad?(): void;
  onEnable?(): void;
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;

  // Hooks for the engine's own base classes, so that subclasses don't have to call `super`.
  protected attach?(): void;
  protected detach?(): void;
  protected dispose?(): void;

  get enabled(): boolean {
    return this.isSelfEnabled;
  }

  set enabled(on: boolean) {
    if (this.isSelfEnabled === on) return;
    this.isSelfEnabled = on;
    if (this.isLoaded) this.updateRunning();
  }

  /** Whether the component is enabled and its node is active in the scene. */
  get enabledInHierarchy(): boolean {
    return this.isRunning;
  }

  get isValid(): boolean {
    return !this.isDestroyed;
  }

  getComponent<T extends Component>(type: Class<T> | string): T | null {
    return this.node.getComponent(type);
  }

  destroy(): void {
    if (this.isDestroyed) return;
    this.isDestroyed = true;
    componentScheduler.scheduleDestroy(this);
  }

  /** Sets properties from a layout or a caller. `names` are the properties that a clone has to copy. */
  _applySettings(settings: object, names: readonly string[] = Object.keys(settings)): void {
    this.settingNames = names;
    Object.assign(this, settings);
  }

  get _settingNames(): readonly string[] {
    return this.settingNames;
  }

  /** Whether the component has been loaded. Before that it has settings, but no state. */
  get _hasLoaded(): boolean {
    return this.isLoaded;
  }

  /** Called when the node has become active or inactive. */
  _onNodeActiveChanged(): void {
    if (!this.isLoaded) {
      if (!this.node.activeInHierarchy || this.isDestroyed) return;
      this.isLoaded = true;
      this.callHook('onLoad');
    }
    this.updateRunning();
  }

  /** Called before the component's first update. */
  _start(): void {
    if (this.isStarted || !this.isRunning) return;
    this.isStarted = true;
    this.callHook('start');
  }

  /** Called when the component is removed after `destroy`. */
  _destroyNow(): void {
    if (this.isRemoved) return;
    this.isRemoved = true;
    this.isDestroyed = true;
    this.stop();
    if (this.isLoaded) this.callHook('onDestroy');
    this.dispose?.();
    this.node._removeComponent(this);
  }

  private updateRunning(): void {
    const shouldRun = this.isSelfEnabled && !this.isDestroyed && this.node.activeInHierarchy;
    if (!shouldRun) this.stop();
    if (!shouldRun || this.isRunning) return;
    this.isRunning = true;
    if (!this.isStarted && this.start) componentScheduler.unstartedComponents.push(this);
    if (this.update) componentScheduler.updaters.add(this);
    if (this.lateUpdate) componentScheduler.lateUpdaters.add(this);
    this.attach?.();
    this.callHook('onEnable');
  }

  private stop(): void {
    if (!this.isRunning) return;
    this.isRunning = false;
    if (this.update) componentScheduler.updaters.remove(this);
    if (this.lateUpdate) componentScheduler.lateUpdaters.remove(this);
    this.callHook('onDisable');
    this.detach?.();
  }

  private callHook(hook: Hook): void {
    try {
      this[hook]?.();
    } catch (error) {
      Log.error(`${ClassUtils.getClassName(this)}.${hook} on node "${this.node.name}" failed:`, error);
    }
  }
}
