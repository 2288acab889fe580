/*
 * Switches between the three widget pages with a tab bar, opening the page class that belongs to
 * the chosen index in a view stack.
 */
import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { ButtonsPage } from './ButtonsPage';
import { CellsPage } from './CellsPage';
import { FormsPage } from './FormsPage';

/**
 * The order has to match the indexes of the tabs set below.
 */
const pages = [CellsPage, FormsPage, ButtonsPage];

/** All widgets, one page for each kind. */
@RefClass
export class WidgetsView extends BaseView {
  override readonly skinName = 'gallery/prefabs/widgetsView';

  override updateView(): void {
    const tabs = this.component('tabs', TabBarComponent);
    // Has to be in place before `setIndex`, so that choosing the first tab can open its page.
    tabs.onItemSelectCallback = (index) => this.component('pages', ViewStackComponent).open(pages[index]);
    tabs.setData([
      { index: 0, text: '格子与列表' },
      { index: 1, text: '数字与输入' },
      { index: 2, text: '按钮与提示' },
    ]);
    tabs.setIndex(0);
  }
}
