import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { BaseView } from '#core/view/BaseView';
import { RuneModule } from '../gear/RuneModule';

export const ALL_COLOURS = 100000;

/** Icons of the colour tabs: all colours, then each type. */
const TAB_ICONS = ['all', 'hong', 'lv', 'lan'].map((name) => `rune/ui/fuwen_btn_${name}`);

/** Fills the colour tabs in the node `colorTabs`. `onChoose` is called with the type of a tapped tab. */
export function initTabBarColor<D>(view: BaseView<D>, current: number, onChoose: (type: number) => void): void {
  const tabs = view.component('colorTabs', TabBarComponent);
  const types = [ALL_COLOURS, ...RuneModule.Ins.getAllRuneType()];
  tabs.onItemSelectCallback = onChoose;
  tabs.currentIndex = current;
  tabs.setData(types.map((index, iconIndex) => ({ index, icon: TAB_ICONS[iconIndex] })));
}
