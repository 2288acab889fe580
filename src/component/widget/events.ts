/** What steps of a presentation tell. */
export enum SimpleEventType {
  Start = 0,
  Complete = 1,
}

/** Raised by `LongTouchComponent`. */
export enum LongTouchEventType {
  OnLongTouchStart = 0,
  /** Again and again while the finger stays. */
  OnTouching = 1,
}
