import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { BaseView } from '#core/view/BaseView';

const ICON = 'rune/ui/fuwen_icon_lbxk2';
const ALL = 'All';
type Levels = readonly (number | typeof ALL)[];

/** The levels, and all of them together. */
export const withAll = (levels: readonly number[]): Levels => [...levels, ALL];

/** Fills the choice of levels. The entries go by their places; `onChoose` hears of each tap. */
export function initLevels<D>(
  view: BaseView<D>,
  levels: Levels,
  current: number,
  onChoose: (index: number) => void,
): void {
  const tabs = view.component('levelTabs', TabBarComponent);
  tabs.onItemSelectCallback = onChoose;
  tabs.currentIndex = current;
  tabs.setData(
    levels.map((level, index) => ({ index, icon: ICON, text: String(level), textSize: level === ALL ? 26 : 33 })),
  );
}

/** The same where a button shows and hides it. */
export function initScreeningNode<D>(...[view, levels, current, onChoose]: Parameters<typeof initLevels<D>>): void {
  const panel = view.getElm('screeningNode')!;
  const width = 20 + 50 * levels.length;
  panel.width = width;
  // It opens to the left of its button.
  view.getElm('levelTabs')!.x = -width / 2;
  panel.active = false;
  initLevels(view, levels, current, (index) => {
    panel.active = false;
    onChoose(index);
  });
}

export function openScreeningView<D>(view: BaseView<D>): void {
  const panel = view.getElm('screeningNode')!;
  panel.active = !panel.active;
}
