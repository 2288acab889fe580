import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { BaseView } from '#core/view/BaseView';

const TAB_ICON = 'rune/ui/fuwen_icon_lbxk2';
const ALL_LEVELS = 'All';
type LevelTabEntries = readonly (number | typeof ALL_LEVELS)[];

/** Returns the levels, followed by an entry for all levels. */
export const appendAllLevels = (levels: readonly number[]): LevelTabEntries => [...levels, ALL_LEVELS];

/** Fills the level tabs in the node `levelTabs`. `onChoose` is called with the index of a tapped tab. */
export function initLevelTabs<D>(
  view: BaseView<D>,
  levels: LevelTabEntries,
  current: number,
  onChoose: (index: number) => void,
): void {
  const tabs = view.component('levelTabs', TabBarComponent);
  tabs.onItemSelectCallback = onChoose;
  tabs.currentIndex = current;
  tabs.setData(
    levels.map((level, index) => ({
      index,
      icon: TAB_ICON,
      text: String(level),
      textSize: level === ALL_LEVELS ? 26 : 33,
    })),
  );
}

/** Fills the level tabs of a panel that a button shows and hides. A choice closes the panel. */
export function initScreeningNode<D>(...[view, levels, current, onChoose]: Parameters<typeof initLevelTabs<D>>): void {
  const panel = view.node('screeningNode');
  const width = 20 + 50 * levels.length;
  panel.width = width;
  // The panel opens to the left of its button.
  view.node('levelTabs').x = -width / 2;
  panel.active = false;
  initLevelTabs(view, levels, current, (index) => {
    panel.active = false;
    onChoose(index);
  });
}

export function openScreeningView<D>(view: BaseView<D>): void {
  const panel = view.node('screeningNode');
  panel.active = !panel.active;
}
