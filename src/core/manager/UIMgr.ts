import { ClassUtils, type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseUIMgr, type DataArgs } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import { type ViewCache, type ViewName, viewNameOf } from '#extension/view/ViewCache';
import { LayerFullScreenComponent } from '../view/LayerFullScreenComponent';
import { type ExclusiveGroup, ExclusiveViews } from './ExclusiveViews';

/** View manager of the client: main screens slide in, and views of an exclusion group open one after another. */
@RefClass
export class UIMgr extends BaseUIMgr {
  static get Ins(): UIMgr {
    return singleton(UIMgr);
  }

  private readonly exclusiveViews = new ExclusiveViews();

  constructor() {
    super();
    this.layerType2Component.set(UILayerType.FullScreen, LayerFullScreenComponent);
  }

  override open<D>(type: ConcreteClass<View<D>> | string, layer: UILayerType, ...args: DataArgs<D>): void {
    const [data] = args;
    const viewType = type as ConcreteClass<View> | string;
    if (this.exclusiveViews.mustWait(viewType, this._instanceStore)) {
      this.exclusiveViews.enqueue({ type: viewType, layer, data });
      return;
    }
    const slider = this.sliderOf(layer);
    slider?.setRequestedView(viewNameOf(viewType));
    const openedView = this.getView(viewType);
    super.open(type, layer, ...args);
    // If the main screen is still open but out of sight, the layer slides back to it.
    if (openedView) slider?.startTween(openedView, () => {});
  }

  /** Opens a view of another feature by its class name. Returns false if there is no such class. */
  openByName(name: string, layer: UILayerType, data?: unknown): boolean {
    const isKnown = ClassUtils.isKnown(name);
    if (isKnown) this.open(name, layer, data);
    return isKnown;
  }

  /**
   * Adds views to an exclusion group, in which only one view can be open at a time. Of the waiting views, the one with
   * the lowest `order` opens first. Returns a function that removes the views from the group.
   */
  addMutuallyExclusive(group: ExclusiveGroup, types: readonly ViewName[], order: number): () => void {
    this.exclusiveViews.add(group, types, order);
    return () => this.removeMutuallyExclusive(group, types);
  }

  removeMutuallyExclusive(group: ExclusiveGroup, types: readonly ViewName[]): void {
    this.exclusiveViews.remove(group, types);
  }

  override closeAllViewAndPanel(): void {
    super.closeAllViewAndPanel();
    this.openNextExclusive();
  }

  protected override animateOpening(record: ViewCache, done: () => void): void {
    const slider = this.sliderOf(record.layer);
    if (slider) slider.startTween(record.view, done);
    else super.animateOpening(record, done);
  }

  protected override animateClosing(record: ViewCache, done: () => void): void {
    if (!this.sliderOf(record.layer)?.slideBack(record.view, done)) super.animateClosing(record, done);
  }

  protected override onClosed(name: string): void {
    this.sliderOf(UILayerType.FullScreen)?.onViewCloseDone(name);
    if (!this._isAllViewClosing) this.openNextExclusive();
  }

  /** Returns the component that slides the main screens, or null if the layer contains no main screens. */
  private sliderOf(layer: UILayerType): LayerFullScreenComponent | null {
    return this.getLayer(layer).getComponent(LayerFullScreenComponent);
  }

  private openNextExclusive(): void {
    for (const { type, layer, data } of this.exclusiveViews.takeNext(this._instanceStore))
      super.open(type, layer, data);
  }
}
