import { ActionBtNodeParser } from './ActionBtNodeParser';
import type { Blackboard } from './Blackboard';
import { nodeKind } from './nodeKind';

/** Declares a kind of node that begins something and waits: only `done` tells when it is over. */
export const errand = <D extends object>(kind: string, begin: (board: Blackboard, data: D, done: () => void) => void) =>
  nodeKind<D>(
    kind,
    class extends ActionBtNodeParser<D> {
      /** Numbers the uses: an answer that comes late belongs to none of them. */
      private use = 0;

      protected override doActionOnce(): void {
        const use = ++this.use;
        this._duration = Infinity;
        begin(this._blackboard, this._data, () => {
          if (use === this.use) this._duration = 0;
        });
      }

      protected override onDestory(): void {
        this.use++;
      }
    },
  );
