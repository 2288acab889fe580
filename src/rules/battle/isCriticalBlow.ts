import type { BattleResVo } from '#proxy/BattleDefProto';
import { EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { hasStatus } from './ai/blows';
import { BattleUtils } from './BattleUtils';

/** The critical cure of a friend is no blow, and neither is one that was evaded. */
export const isCriticalBlow = ({ entityId, sourceId, baseResVo: { status } }: BattleResVo): boolean =>
  hasStatus(status, Status.Crit) &&
  !hasStatus(status, Status.Miss) &&
  BattleUtils.GetCampByID(entityId) !== BattleUtils.GetCampByID(sourceId);
