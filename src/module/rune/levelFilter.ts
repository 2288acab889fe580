import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { BaseView } from '#core/view/BaseView';

const ICON = 'rune/ui/fuwen_icon_lbxk2';
const ALL = 'All';

/** Fills the choice of levels that `levelFilter` made. The entries go by their places; `onChoose` hears of each tap. */
export function initScreeningNode<D>(
  view: BaseView<D>,
  levels: readonly (number | typeof ALL)[],
  current: number,
  onChoose: (index: number) => void,
): void {
  const tabs = view.part('levelTabs', TabBarComponent);
  const panel = view.getElm('screeningNode')!;
  const width = 20 + 50 * levels.length;
  panel.width = width;
  // It opens to the left of its button.
  tabs.node.x = -width / 2;
  panel.active = false;
  tabs.onItemSelectCallback = (index) => {
    panel.active = false;
    onChoose(index);
  };
  tabs.currentIndex = current;
  tabs.setData(
    levels.map((level, index) => ({ index, icon: ICON, text: String(level), textSize: level === ALL ? 26 : 33 })),
  );
}

export function openScreeningView<D>(view: BaseView<D>): void {
  const panel = view.getElm('screeningNode')!;
  panel.active = !panel.active;
}

/** The levels, and all of them together. */
export const withAll = (levels: readonly number[]): (number | typeof ALL)[] => [...levels, ALL];
