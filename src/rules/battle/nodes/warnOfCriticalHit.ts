import { ActionBtNodeParser } from '../../behaviorTree/ActionBtNodeParser';
import { defineNodeType } from '../../behaviorTree/defineNodeType';
import { isCriticalHit } from '../isCriticalHit';

/** Shows the warning that a unit is about to land critical hits, and waits until the warning is over. */
export const warnOfCriticalHit = defineNodeType(
  'ThreatBtNodeVo',
  class ThreatBtNodeParser extends ActionBtNodeParser<{ entityID: number }> {
    protected override doActionOnce(): void {
      const { entityID } = this._data;
      const hits = this._skillVoList.filter((result) => result.sourceId === entityID && isCriticalHit(result));
      const targets = new Set(hits.map(({ entityId }) => entityId));
      if (targets.size > 0) this._duration = this._blackboard.announceAttack(entityID, [...targets]);
    }
  },
);
