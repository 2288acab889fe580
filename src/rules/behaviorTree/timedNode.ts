import { ActionBtNodeParser } from './ActionBtNodeParser';
import type { Blackboard } from './Blackboard';
import { defineNodeType } from './defineNodeType';

/** Declares a type of node that starts something and waits for the seconds that `begin` returns. */
export const timedNode = <D extends object>(kind: string, begin: (blackboard: Blackboard, data: D) => number) =>
  defineNodeType<D>(
    kind,
    class extends ActionBtNodeParser<D> {
      protected override doActionOnce(): void {
        this._duration = begin(this._blackboard, this._data);
      }
    },
  );
