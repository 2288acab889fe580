/*
 * Defines a tree node whose whole action is to take its duration from `Duration` in its data.
 */
import { ActionBtNodeParser } from '../ActionBtNodeParser';
import { nodeKind } from '../nodeKind';

/** Lets time pass. */
export const wait = nodeKind(
  'WaitBtNodeVo',
  class WaitBtNodeParser extends ActionBtNodeParser<{ Duration: number }> {
    protected override doActionOnce(): void {
      this._duration = this._data.Duration;
    }
  },
);
