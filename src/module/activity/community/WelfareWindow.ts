import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { BasePanel } from '#core/view/BasePanel';
import type { BaseView } from '#core/view/BaseView';
import type { ConcreteClass } from '#engine/base/ClassUtils';

/** A tab of the window and its page. */
export interface WelfareTab {
  readonly text: string;
  readonly page: ConcreteClass<BaseView>;
  readonly notice?: number;
  /** Whether the tab is shown. If missing, it always is. */
  readonly isVisible?: () => boolean;
}

interface WelfareWindowData {
  /** Index of the first page shown. */
  readonly index?: number;
}

const tabBackground = (num: 1 | 2): string => `communityWelfare/ui/auto/sq_btn_xuankuang${num}.png`;

/** A window with tabs at its side. Some tabs may be hidden, so a page is identified by its index in the full list. */
export abstract class WelfareWindow extends BasePanel<WelfareWindowData | undefined> {
  override isOpaque = true;
  protected abstract readonly tabs: readonly WelfareTab[];
  protected _curIndex = -1;

  protected get pageStack(): ViewStackComponent {
    return this.component('viewStack', ViewStackComponent);
  }

  override initRunData({ index: first = 0 }: WelfareWindowData = {}): void {
    const bar = this.component('tabBar', TabBarComponent);
    this._curIndex = -1;
    bar.onItemSelectCallback = (index) => this._onTabbarTap(index);
    bar.currentIndex = first;
    bar.setData(
      this.tabs.flatMap(({ text, notice, isVisible }, index) =>
        isVisible?.() === false
          ? []
          : [{ index, notice, text: [...text].join('\n'), icon: tabBackground(2), iconSelect: tabBackground(1) }],
      ),
    );
    this._onTabbarTap(first);
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
  }

  _onTabbarTap(index: number): void {
    if (index === this._curIndex) return;
    this._curIndex = index;
    this.pageStack.open(this.tabs[index].page, undefined, () => this.onPageOpened(index));
  }

  /** Called when a page has been shown. */
  protected onPageOpened(_index: number): void {}
}
