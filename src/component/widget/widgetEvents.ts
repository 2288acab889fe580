/** Events of a step in a presentation. */
export enum SimpleEventType {
  Start = 0,
  Complete = 1,
}

/** Events of `LongTouchComponent`. */
export enum LongTouchEventType {
  OnLongTouchStart = 0,
  /** Sent repeatedly while the finger stays. */
  OnTouching = 1,
}
