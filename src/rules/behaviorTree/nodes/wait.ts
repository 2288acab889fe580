/*
 * Copies the node's `Duration` into `_duration` once when it runs, and leaves the waiting to the
 * base class.
 */
import { ActionBtNodeParser } from '../ActionBtNodeParser';
import { defineNodeType } from '../defineNodeType';

/** Waits for `Duration` seconds. */
export const wait = defineNodeType(
  'WaitBtNodeVo',
  class WaitBtNodeParser extends ActionBtNodeParser<{ Duration: number }> {
    protected override doActionOnce(): void {
      this._duration = this._data.Duration;
    }
  },
);
