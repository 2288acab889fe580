import type { BattleResVo } from '#proxy/BattleDefProto';
import { ActionBtNodeParser } from './ActionBtNodeParser';
import type { Blackboard } from './Blackboard';
import { defineNodeType } from './defineNodeType';

/**
 * Declares a type of node that does one thing and takes no time. `source` is the id of the acting unit; 0 if there is
 * none.
 */
export const instantNode = <D extends object>(
  kind: string,
  run: (blackboard: Blackboard, data: D, source: number, results: readonly BattleResVo[]) => void,
) =>
  defineNodeType<D>(
    kind,
    class extends ActionBtNodeParser<D> {
      protected override doActionOnce(): void {
        run(this._blackboard, this._data, this._skillVoList[0]?.sourceId ?? 0, this._skillVoList);
      }
    },
  );
