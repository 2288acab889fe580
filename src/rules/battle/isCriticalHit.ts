import type { BattleResVo } from '#proxy/BattleDefProto';
import { EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { hasStatus } from './ai/damage';
import { BattleUtils } from './BattleUtils';

/** Whether a result is a critical hit on an enemy. Critical healing of allies and evaded hits don't count. */
export const isCriticalHit = ({ entityId, sourceId, baseResVo: { status } }: BattleResVo): boolean =>
  hasStatus(status, Status.Crit) &&
  !hasStatus(status, Status.Miss) &&
  BattleUtils.GetCampByID(entityId) !== BattleUtils.GetCampByID(sourceId);
