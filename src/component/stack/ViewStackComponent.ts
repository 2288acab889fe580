import { UIMgr } from '#core/manager/UIMgr';
import { type Class, type Concrete, RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ResourceManager } from '#extension/resource/ResourceManager';
import type { View, ViewManager } from '#extension/view/View';
import { callHook, enterView, leaveView, loadView, refreshView } from '#extension/view/viewLife';

declare module '#engine/layout/Parts' {
  interface Parts {
    ViewStackComponent: ViewStackComponent;
  }
}

/**
 * Shows one page at a time inside a view. A page is a view with all its hooks, but without mask and motion. It closes when
 * another one opens, or with the view around it, and is kept for the next time.
 */
@RefClass
export class ViewStackComponent extends BaseComponent implements ViewManager {
  private readonly pages = new Map<Class<View>, View>();
  private current: View | null = null;
  private loadId = 0;

  getCurView(): View | null {
    return this.current;
  }

  isOpen(type: Class<View>): boolean {
    return this.current?.constructor === type;
  }

  /**
   * The last page stays until the new one has loaded; what has to change with them does so in `onShow`. One that is open gets
   * the new data.
   */
  open<D>(type: Concrete<View<D>>, data?: D, onShow?: () => void): void {
    this.stopLoad();
    const page = this.pages.get(type as Class<View>);
    if (page) this.show(page, data, onShow);
    else this.load(type as Concrete<View>, data, onShow);
  }

  /** Pages close themselves through their stack. */
  close(type: Class<View>): void {
    if (this.isOpen(type)) this.leave();
  }

  protected override detach(): void {
    super.detach();
    this.stopLoad();
    this.leave();
  }

  protected override dispose(): void {
    for (const view of this.pages.values()) callHook(view, () => view.destroy());
  }

  private load(type: Concrete<View>, data: unknown, onShow?: () => void): void {
    const view = new type();
    view.manager = this;
    this.loadId = loadView(view, this.node, false, (error) => {
      this.loadId = 0;
      if (error) return;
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
      refreshView(view, data);
      return;
    }
    this.leave();
    this.current = view;
    view.root!.active = true;
    view.fitRoot();
    if (!enterView(view, data)) return;
    view.isFocus = true;
    UIMgr.Ins.onViewStackUpdate();
  }

  private leave(): void {
    const view = this.current;
    if (!view) return;
    this.current = null;
    leaveView(view);
    view.isFocus = false;
    view.root!.active = false;
  }
}
