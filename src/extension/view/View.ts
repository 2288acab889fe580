import { Widget } from '#engine/arrange/Widget';
import { type Class, ClassUtils, RefClass } from '#engine/base/ClassUtils';
import { DOUBLE_TAP } from '#engine/input/Touch';
import type { Prefab } from '#engine/layout/Prefab';
import type { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import { BaseLog } from '../event/BaseLog';
import { withCleanup } from '../event/withCleanup';
import { ResourceManager } from '../resource/ResourceManager';
import { ResBase } from './ResBase';

export enum VIEW_TYPE {
  View,
  Panel,
  Pop,
}

/** What a view needs of the manager that opened it. */
export interface ViewManager {
  close(view: Class<View>, flag?: boolean): void;
}

/**
 * Base of every screen. It is built from the layout named by `skinName` and goes through: `init` once; at each opening
 * `initRunData`, `addEvents`, `updateView`, `show`; at each closing `perClose`, `removeEvents`, `onClose`, `hide`; at
 * last `onDestroy`. What it subscribes to with `listen`, `later` and the like ends by itself when it closes.
 */
@RefClass
export class View<D = unknown> extends withCleanup(BaseLog) {
  static readonly Bit16 = 255;

  /** Bundle and path of the layout. */
  skinName = '';
  readonly viewType: VIEW_TYPE = VIEW_TYPE.View;
  alwaysCache = false;
  /** Covers the whole screen: views below it are not `visible` meanwhile. */
  isOpaque = false;
  /** True: the view reaches under the device's status bar, or its home bar. */
  ignoreWidgetTopAdjust = false;
  ignoreWidgetBottomAdjust = false;
  /** The sound with which it opens. */
  openSound = '';
  isPlayDefaultCloseSound = true;
  useDefaultAnimation = true;
  /** It fades in and out as a whole, and doesn't move. */
  isFading = false;
  isPlayAnimation = false;
  isLoadError = false;

  manager: ViewManager | null = null;
  /** Stands for the present opening: nothing while the view is closed. */
  opening: object | null = null;
  /** Identifies what the view shows: another object after each opening and after each `open` with new data, null when closed. */
  subject: object | null = null;
  private source: Prefab | null = null;
  private parts: ResBase | null = null;
  private isShown = true;
  private hasFocus = false;

  get name(): string {
    return ClassUtils.getClassName(this);
  }

  get bundleName(): string {
    return this.skinName.split('/', 1)[0];
  }

  get isInit(): boolean {
    return this.parts !== null;
  }

  get ResBase(): ResBase {
    if (!this.parts) throw new Error(`${this.name} has no layout yet`);
    return this.parts;
  }

  get root(): Node | null {
    return this.parts?.root ?? null;
  }

  /** What the view was built from; held as long as it lives. */
  set layout(layout: Prefab) {
    ResourceManager.sInstance.cacheAsset(layout);
    this.source = layout;
  }

  get visible(): boolean {
    return this.isShown;
  }

  set visible(visible: boolean) {
    if (this.isShown === visible || !this.root) return;
    this.root.renderable = visible;
    this.isShown = visible;
    this.onVisibleChange();
  }

  /** Seconds in which it takes no taps after it came: nobody means what he hasn't seen yet. */
  get graceTime(): number {
    return DOUBLE_TAP;
  }

  get isFocus(): boolean {
    return this.hasFocus;
  }

  set isFocus(focus: boolean) {
    this.hasFocus = focus;
    this.onFocusUpdate();
  }

  /** `isWindow` is false for pages that a view shows inside itself. */
  init(root: Node, _isWindow = true): void {
    this.parts = new ResBase(root);
  }

  initRunData(_data: D): void {}
  updateView(_data: D): void {}
  onVisibleChange(): void {}
  addEvents(): void {}
  removeEvents(): void {}
  onFocusUpdate(): void {}
  onOpenAnimationCompleted(): void {}
  /** First of all as the view closes: the moment to tell whoever opened it. */
  perClose(): void {}
  onDestroy(): void {}
  onClose(): void {}
  show(): void {}
  hide(): void {}

  getElm(name: string): Node | null {
    return this.parts?.getNode(name) ?? null;
  }

  /** A part of the layout that the view can't do without. */
  component<T extends Component>(name: string, type: Class<T>): T {
    return this.ResBase.requireComponent(name, type);
  }

  /**
   * Returns a callback for an answer that only matters to what the view shows now. It does nothing once the view has closed,
   * or was given new data. Rewards, costs and records don't belong here: they count in any case.
   */
  whileShown<A extends unknown[]>(run: (...args: A) => void): (...args: A) => void {
    const { subject } = this;
    return (...args) => {
      if (subject && this.subject === subject) run.apply(this, args);
    };
  }

  /** Only a literal true counts: a view's `close` may be the handler of a tap, which brings arguments of its own. */
  close(flag: unknown = false): void {
    this.manager?.close(this.constructor as Class<View>, flag === true);
  }

  destroy(): void {
    this.cleanUp();
    if (this.source) ResourceManager.sInstance.uncacheAsset(this.source);
    this.root?.destroy();
    this.onDestroy();
  }

  /** What moves in and out by itself when the view opens and closes. The root alone moves as a page, parts as windows. */
  get movingParts(): readonly Node[] {
    return this.root ? [this.root] : [];
  }

  /** What darkens the game behind the view. */
  get backdrop(): (Component & { fadeOut(seconds: number): void }) | null {
    return null;
  }

  /** Spreads the root over its layer, and under the device's bars where the view asks for that. */
  fitRoot(): void {
    const { root } = this;
    if (!root) return;
    const widget = root.getComponent(Widget) ?? root.addComponent(Widget);
    widget.left = widget.right = widget.top = widget.bottom = 0;
    // Only a layer that keeps clear of the bars leaves anything to reach under.
    const isClear = root.parent?.getComponent(Widget)?.isSafe === true;
    widget.reachesUp = isClear && this.ignoreWidgetTopAdjust;
    widget.reachesDown = isClear && this.ignoreWidgetBottomAdjust;
    widget.updateAlignment();
  }
}
