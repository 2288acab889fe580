export enum ListEvent {
  ScrollBegin = 0,
  ScrollEnd = 1,
  /** All visible items show their entries. */
  ShowNodeUpdateFinish = 2,
  /**
   * Emitted by the node of an item and by its list when an entry is selected or deselected, with the item's index and
   * the new state.
   */
  ListItemTouched = 'ListItemTouched',
}
