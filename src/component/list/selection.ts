import type { ItemComponent } from './ItemNodePool';

/** Optional properties of entries that the player can select. */
export interface Selectable {
  isSelect?: boolean;
  /** If false, taps never select or deselect the entry. */
  selectEnable?: boolean;
  /** Returns whether the entry can be selected now. */
  canSelect?: () => boolean;
  /** Called when `canSelect` has returned false, to tell the player why. */
  onCantSelect?: () => void;
}

/** Whether the player can select a single entry or several. Layouts store the numeric values. */
export enum SelectType {
  Single = 0,
  Multi = 1,
}

export const isSelected = (entry: unknown): boolean => asSelectable(entry)?.isSelect === true;

export function select(entry: unknown, on: boolean): void {
  const selectable = asSelectable(entry);
  if (selectable) selectable.isSelect = on;
}

/** Selects or deselects an entry after a tap. Returns the new state, or null if nothing has changed. */
export function toggleSelection(entry: unknown): boolean | null {
  const selectable = asSelectable(entry);
  // Entries that are numbers or texts can't store whether they are selected. Returns true anyway, so that the list
  // reports the tap.
  if (!selectable) return true;
  if (selectable.selectEnable === false) return null;
  if (!selectable.isSelect && selectable.canSelect?.() === false) {
    selectable.onCantSelect?.();
    return null;
  }
  selectable.isSelect = !selectable.isSelect;
  return selectable.isSelect;
}

/** Shows whether an item is selected: by its component's `isSelect`, or else by a child node called "chosen". */
export function showSelected(item: ItemComponent, on: boolean): void {
  if ('isSelect' in item) {
    item.isSelect = on;
    return;
  }
  const mark = item.node.find('chosen');
  if (mark) mark.active = on;
}

const asSelectable = (entry: unknown): Selectable | null =>
  typeof entry === 'object' && entry !== null ? entry : null;
