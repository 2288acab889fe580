import { RefClass } from '#engine/base/ClassUtils';
import { TOGGLED_EVENT, type Toggle } from '#engine/form/Toggle';
import type { Node } from '#engine/scene/Node';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';
import type { ItemComponent } from '../list/ItemNodePool';
import { ListEvent } from '../list/ListEvent';
import { isSelected, select, toggleSelection } from '../list/selection';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ItemSelecter: ItemSelecter;
  }
}

/** Shows an item of a list with a box that the player can tick. */
@RefClass
export class ItemSelecter extends BaseItemRenderComponent {
  selected: Toggle | null = null;
  /** Node with the component that renders the item. */
  item: Node | null = null;
  itemComponentName = '';

  get isSelect(): boolean {
    return isSelected(this.data);
  }

  set isSelect(on: boolean) {
    select(this.data, on);
    if (this.selected) this.selected.isChecked = on;
  }

  override dataChanged(): void {
    const item = this.item?.getComponent<ItemComponent>(this.itemComponentName);
    if (item) item.data = this.data;
    if (this.selected) this.selected.isChecked = this.isSelect;
  }

  protected override attach(): void {
    super.attach();
    this.selected?.node.on(TOGGLED_EVENT, this.onToggle, this);
  }

  protected override detach(): void {
    super.detach();
    this.selected?.node.off(TOGGLED_EVENT, this.onToggle, this);
  }

  /**
   * Selects or deselects the entry after a tap. The tap has already changed the toggle, so the toggle is corrected if
   * the entry has refused the change.
   */
  private onToggle(): void {
    const on = toggleSelection(this.data);
    if (this.selected) this.selected.isChecked = this.isSelect;
    if (on !== null) this.node.emit(ListEvent.ListItemTouched, this.index, on);
  }
}
