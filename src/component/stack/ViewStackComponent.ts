import { UIMgr } from '#core/manager/UIMgr';
import { retryLater } from '#engine/assets/retryLater';
import { type Class, type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { UIEventType } from '#extension/view/BaseUIMgr';
import type { View, ViewManager } from '#extension/view/View';
import { callCloseHooks, callHook, callOpenHooks, callUpdateHooks, loadView } from '#extension/view/viewLifecycle';
import { crossFadePages } from '#extension/view/viewTransitions';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ViewStackComponent: ViewStackComponent;
  }
}

/**
 * Shows one page at a time inside a view. A page is a view without a mask and transitions of its own. It closes when
 * another page opens or the surrounding view closes, but is kept in memory to be opened again.
 */
@RefClass
export class ViewStackComponent extends BaseComponent implements ViewManager {
  private readonly pages = new Map<Class<View>, View>();
  private current: View | null = null;
  private loadId = 0;
  /** Finishes the transition from the previous page immediately. */
  private finishTransition = (): void => {};

  getCurView(): View | null {
    return this.current;
  }

  isOpen(type: Class<View>): boolean {
    return this.current?.constructor === type;
  }

  /**
   * Opens a page, or gives the new data to a page that is already open. The previous page stays until the new one has
   * loaded. `onShow` is called when the new page appears. If loading fails, it is repeated until the page opens.
   */
  open<D>(type: ConcreteClass<View<D>>, data?: D, onShow?: () => void): void {
    this.stopLoad();
    const page = this.pages.get(type as Class<View>);
    if (page) this.show(page, data, onShow);
    else this.load(type as ConcreteClass<View>, data, onShow);
  }

  /** Called by pages that close themselves. */
  close(type: Class<View>): void {
    if (this.isOpen(type)) this.clear();
  }

  protected override detach(): void {
    super.detach();
    this.stopLoad();
    this.clear();
  }

  protected override dispose(): void {
    for (const view of this.pages.values()) callHook(view, () => view.destroy());
  }

  private load(type: ConcreteClass<View>, data: unknown, onShow?: () => void): void {
    const view = new type();
    view.manager = this;
    this.loadId = loadView(view, this.node, false, (error) => {
      const { loadId } = this;
      if (error) {
        // Tries again, unless `loadId` has changed because another page was opened or the stack was closed.
        retryLater(error, () => this.loadId === loadId && this.load(type, data, onShow));
        UIMgr.Ins.dispatchEvent(UIEventType.LoadFail, view.name);
        return;
      }
      this.loadId = 0;
      this.pages.set(type, view);
      this.show(view, data, onShow);
    });
  }

  private stopLoad(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    this.loadId = 0;
  }

  private show(view: View, data: unknown, onShow?: () => void): void {
    onShow?.();
    if (this.current === view) {
      callUpdateHooks(view, data);
      return;
    }
    const previousRoot = this.closeCurrent();
    const root = view.root!;
    this.current = view;
    root.active = true;
    root.siblingIndex = this.node.children.length - 1;
    view.fitRootToLayer();
    if (previousRoot) this.finishTransition = crossFadePages(previousRoot, root);
    if (!callOpenHooks(view, data)) return;
    view.isFocus = true;
    UIMgr.Ins.onViewStackUpdate();
  }

  private clear(): void {
    const previousRoot = this.closeCurrent();
    if (previousRoot) previousRoot.active = false;
  }

  /** Closes the current page and returns its root node, which is still visible. */
  private closeCurrent(): Node | null {
    const view = this.current;
    this.finishTransition();
    if (!view) return null;
    this.current = null;
    callCloseHooks(view);
    view.isFocus = false;
    return view.root;
  }
}
