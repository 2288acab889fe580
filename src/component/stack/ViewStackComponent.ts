import { UIMgr } from '#core/manager/UIMgr';
import { type Class, ClassUtils, type Concrete, RefClass } from '#engine/base/ClassUtils';
import { Layout } from '#engine/layout/Layout';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ResourceManager } from '#extension/resource/ResourceManager';
import type { View, ViewManager } from '#extension/view/View';

declare module '#engine/layout/Parts' {
  interface Parts {
    ViewStackComponent: ViewStackComponent;
  }
}

interface Page {
  view: View;
  layout: Layout;
}

/**
 * Shows one page at a time inside a view. A page is a view with all its hooks, but without mask and motion. It closes when
 * another one opens, or with the view around it, and is kept for the next time.
 */
@RefClass
export class ViewStackComponent extends BaseComponent implements ViewManager {
  private readonly pages = new Map<Class<View>, Page>();
  private current: View | null = null;
  private loadId = 0;

  getCurView(): View | null {
    return this.current;
  }

  isOpen(type: Class<View>): boolean {
    return this.current?.constructor === type;
  }

  /** The last page stays until the new one has loaded. One that is open gets the new data. */
  open<D>(type: Concrete<View<D>>, data?: D): void {
    this.stopLoad();
    const page = this.pages.get(type as Class<View>);
    if (page) this.show(page.view, data);
    else this.load(type as Concrete<View>, data);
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
    for (const { view, layout } of this.pages.values()) {
      ResourceManager.sInstance.uncacheAsset(layout);
      this.guard(view, () => view.destroy());
    }
  }

  private load(type: Concrete<View>, data: unknown): void {
    const view = new type();
    view.manager = this;
    this.loadId = ResourceManager.sInstance.load(view.skinName, Layout, (error, layout) => {
      this.loadId = 0;
      if (error || !layout) {
        this.logError(`Page ${ClassUtils.getClassName(type)} can't open:`, error?.message);
        return;
      }
      ResourceManager.sInstance.cacheAsset(layout);
      this.pages.set(type, { view, layout });
      const root = layout.instantiate();
      root.active = false;
      this.node.addChild(root);
      this.guard(view, () => view.init(root, false));
      this.show(view, data);
    });
  }

  private stopLoad(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    this.loadId = 0;
  }

  private show(view: View, data: unknown): void {
    const isNew = this.current !== view;
    if (isNew) this.enter(view);
    this.guard(view, () => view.initRunData(data));
    if (isNew) this.guard(view, () => view.addEvents());
    this.guard(view, () => view.updateView(data));
    if (!isNew) return;
    this.guard(view, () => view.show());
    view.isFocus = true;
    UIMgr.Ins.onViewStackUpdate();
  }

  private enter(view: View): void {
    this.leave();
    this.current = view;
    view.root!.active = true;
    view.fitRoot();
  }

  private leave(): void {
    const view = this.current;
    if (!view) return;
    this.current = null;
    this.guard(view, () => view.perClose());
    this.guard(view, () => view.removeEvents());
    view.endOwned();
    this.guard(view, () => view.onClose());
    this.guard(view, () => view.hide());
    view.isFocus = false;
    if (view.root) view.root.active = false;
  }

  /** A page that fails in one of its hooks hinders no other. */
  private guard(view: View, hook: () => void): void {
    try {
      hook();
    } catch (error) {
      this.logError(`Page ${view.name} failed:`, error);
    }
  }
}
