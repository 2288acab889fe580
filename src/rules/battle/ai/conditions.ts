import type { TriggerCondition } from '#config/tables/skill';
import { LogMgr } from '#extension/event/LogMgr';
import { EConditionType_Battle_Enum as Condition } from '#proxy/BattleProto';
import type { BattleAIEntity } from './BattleAIEntity';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { getEntitesByTargetType } from './targets';

type Check = (unit: BattleAIEntity, world: BattleAIWorldData, condition: TriggerCondition) => boolean;

const CONDITIONS: { readonly [type in Condition]?: Check } = {
  /**
   * Checks whether the first unit of a target type has a buff of one of the given types. The condition is `[19, target
   * type, buff types]`.
   */
  [Condition.BuffTrigger](unit, world, [, targetType, types]) {
    if (unit.isDead || !Array.isArray(types)) return false;
    const [target] = getEntitesByTargetType(unit, world.units, Number(targetType));
    return target?.buffLst.some(({ type }) => types.includes(type)) ?? false;
  },
};

/** Returns whether a condition is met. Also returns true if there is no condition. */
export function checkCondition(
  condition: TriggerCondition | undefined,
  unit: BattleAIEntity,
  world: BattleAIWorldData,
): boolean {
  if (!condition?.length) return true;
  const check = CONDITIONS[condition[0] as Condition];
  if (!check) LogMgr.log('尚未支持条件', condition[0]);
  return check?.(unit, world, condition) ?? false;
}
