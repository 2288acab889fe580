import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ListEvent } from './ListEvent';
import { ScrollerListComponent } from './ScrollerListComponent';
import { isSelected, SelectType, select, showSelected, toggleSelection } from './selection';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ListSelectComponent: ListSelectComponent;
  }
}

/** Lets the player select entries of the scrolling list on the same node. The node then emits `ListItemTouched`. */
@RefClass
export class ListSelectComponent extends BaseComponent {
  selectType = SelectType.Single;
  /** Whether a tap on a selected item deselects it. */
  canDisselect = true;

  static override readonly requires = [ScrollerListComponent];

  getSelectedData(): unknown[] {
    return this.list.dataProvider.filter(isSelected);
  }

  setItemSelect(index: number, on: boolean): void {
    const { dataProvider: entries } = this.list;
    if (on && this.selectType === SelectType.Single)
      for (const entry of entries) if (isSelected(entry)) select(entry, false);
    select(entries[index], on);
    this.showSelection();
  }

  protected override attach(): void {
    this.list.addItemTouchEvent(this.onTouch, this);
    this.listen(this.list, ListEvent.ShowNodeUpdateFinish, this.showSelection);
  }

  protected override detach(): void {
    super.detach();
    this.list.removeItemTouchEvent(this.onTouch, this);
  }

  private get list(): ScrollerListComponent {
    return this.getComponent(ScrollerListComponent)!;
  }

  private onTouch(_event: unknown, _index: number, entry: unknown): void {
    // Finds the current index of the entry, because it may have changed while the finger was down.
    const index = this.list.dataProvider.indexOf(entry);
    if (index < 0 || (isSelected(entry) && !this.canDisselect)) return;
    const on = toggleSelection(entry);
    if (on === null) return;
    this.setItemSelect(index, on);
    this.node.emit(ListEvent.ListItemTouched, index, on);
  }

  private showSelection(): void {
    for (const item of this.list.shownComponents) showSelected(item, isSelected(item.data));
  }
}
