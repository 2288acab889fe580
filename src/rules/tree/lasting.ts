import { ActionBtNodeParser } from './ActionBtNodeParser';
import type { Blackboard } from './Blackboard';
import { nodeKind } from './nodeKind';

/** Declares a kind of node that begins something and lasts as long as that does: so many seconds as `begin` answers. */
export const lasting = <D extends object>(kind: string, begin: (board: Blackboard, data: D) => number) =>
  nodeKind<D>(
    kind,
    class extends ActionBtNodeParser<D> {
      protected override doActionOnce(): void {
        this._duration = begin(this._blackboard, this._data);
      }
    },
  );
