import { ActionBtNodeParser } from '../../tree/ActionBtNodeParser';
import { nodeKind } from '../../tree/nodeKind';

export const roundStart = nodeKind(
  'RoundStartBtNodeVo',
  class RoundStartNodeParser extends ActionBtNodeParser<{ round: number }> {
    protected override doActionOnce(): void {
      this._blackboard.setBattleRound(this._data.round);
    }
  },
);

/** Whatever no blow has brought lands now. */
export const entityEnd = nodeKind(
  'EntityEndBtNodeVo',
  class EntityEndNodeParser extends ActionBtNodeParser<{ entityID: number }> {
    protected override doActionOnce(): void {
      // More results can follow from those that land.
      for (let i = 0; i < this._skillVoList.length; i++) this._blackboard.executeRes(this._skillVoList[i]);
      this._blackboard.onEnitityEndAction(this._data.entityID);
      this._blackboard.focusEntites([]);
    }
  },
);

/** The report has been played. */
export const battleEnd = nodeKind(
  'BattleEndBtNodeVo',
  class BattleEndNodeParser extends ActionBtNodeParser<{ flag: number; ext?: unknown }> {
    protected override doActionOnce(): void {
      this._blackboard.onWillFinish();
    }
  },
);
