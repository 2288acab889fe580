export enum ListEvent {
  ScrollBegin = 0,
  ScrollEnd = 1,
  /** All items in sight show their entries. */
  ShowNodeUpdateFinish = 2,
  /** Raised on the node of an item, and passed on by its list, with the item's index and its new selection state. */
  ListItemTouched = 'ListItemTouched',
}
