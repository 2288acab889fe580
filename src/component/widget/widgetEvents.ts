/** Events of a process: it has started or is complete. */
export enum SimpleEventType {
  Start = 0,
  Complete = 1,
}

/** Events of `LongTouchComponent`. */
export enum LongTouchEventType {
  OnLongTouchStart = 0,
  /** Sent repeatedly while the finger stays on the node. */
  OnTouching = 1,
}
