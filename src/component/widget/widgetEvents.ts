/** Events of `LongTouchComponent`. */
export enum LongTouchEventType {
  OnLongTouchStart = 0,
  /** Sent repeatedly while the finger stays on the node. */
  OnTouching = 1,
}
