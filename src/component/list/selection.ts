import type { ItemComponent } from './ItemNodePool';

/** What an entry may carry so that the player can choose it. */
export interface Selectable {
  isSelect?: boolean;
  /** False: the entry can't be chosen at all. */
  selectEnable?: boolean;
  /** False refuses the choice. */
  canSelect?: () => boolean;
  /** Tells the player why nothing was chosen. */
  onCantSelect?: () => void;
}

/** Layouts store the numbers. */
export enum SelectType {
  Single = 0,
  Multi = 1,
}

export const isSelected = (entry: unknown): boolean => asSelectable(entry)?.isSelect === true;

export function select(entry: unknown, on: boolean): void {
  const selectable = asSelectable(entry);
  if (selectable) selectable.isSelect = on;
}

/** Carries out a tap on an entry, and gives its new state, or nothing when the tap changed nothing. */
export function toggle(entry: unknown): boolean | null {
  const selectable = asSelectable(entry);
  // A plain number or text can't keep the choice, but its list's owner hears of it.
  if (!selectable) return true;
  if (selectable.selectEnable === false) return null;
  if (!selectable.isSelect && selectable.canSelect?.() === false) {
    selectable.onCantSelect?.();
    return null;
  }
  selectable.isSelect = !selectable.isSelect;
  return selectable.isSelect;
}

/** An item shows that it is chosen by its component's `isSelect`, or by a child called "chosen". */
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
