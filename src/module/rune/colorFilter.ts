import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { BaseView } from '#core/view/BaseView';
import { RuneModule } from '../gear/RuneModule';

export const ALL_COLOURS = 100000;

/** By their places: all, then the types. */
const ICONS = ['all', 'hong', 'lv', 'lan'].map((name) => `rune/ui/fuwen_btn_${name}`);

/** Fills the choice of colours in the node `colorTabs`; `onChoose` hears the type of each tap. */
export function initTabBarColor<D>(view: BaseView<D>, current: number, onChoose: (type: number) => void): void {
  const tabs = view.component('colorTabs', TabBarComponent);
  const types = [ALL_COLOURS, ...RuneModule.Ins.getAllRuneType()];
  tabs.onItemSelectCallback = onChoose;
  tabs.currentIndex = current;
  tabs.setData(types.map((index, place) => ({ index, icon: ICONS[place] })));
}
