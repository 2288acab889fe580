import { ActionBtNodeParser } from './ActionBtNodeParser';
import type { Blackboard } from './Blackboard';
import { defineNodeType } from './defineNodeType';

/** Declares a type of node that starts something and waits until `done` is called. */
export const asyncNode = <D extends object>(
  kind: string,
  begin: (blackboard: Blackboard, data: D, done: () => void) => void,
) =>
  defineNodeType<D>(
    kind,
    class extends ActionBtNodeParser<D> {
      /** Counts the uses of this parser, so that a late `done` of an earlier use is ignored. */
      private use = 0;

      protected override doActionOnce(): void {
        const useCount = ++this.use;
        this._duration = Infinity;
        begin(this._blackboard, this._data, () => {
          if (useCount === this.use) this._duration = 0;
        });
      }

      protected override onDestory(): void {
        this.use++;
      }
    },
  );
