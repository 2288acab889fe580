import { ActionBtNodeParser } from '../ActionBtNodeParser';
import { nodeKind } from '../nodeKind';

/** Waits for `Duration` seconds. */
export const wait = nodeKind(
  'WaitBtNodeVo',
  class WaitBtNodeParser extends ActionBtNodeParser<{ Duration: number }> {
    protected override doActionOnce(): void {
      this._duration = this._data.Duration;
    }
  },
);
