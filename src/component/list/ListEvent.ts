export enum ListEvent {
  ScrollBegin = 0,
  ScrollEnd = 1,
  /** All visible items show their entries. */
  ShowNodeUpdateFinish = 2,
  /**
   * An entry was selected or deselected. The event is emitted by the item's node and by the list, with the item's index
   * and its new state.
   */
  ListItemTouched = 'ListItemTouched',
}
