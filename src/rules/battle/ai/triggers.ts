import type { EConditionType_Battle_Enum as Condition } from '#proxy/BattleProto';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { checkCondition } from './conditions';
import { executeSkill } from './effects';

/** Executes the passive skills that an event triggers. Each skill has a maximum number of times per round. */
export function triggerEvent(type: Condition, world: BattleAIWorldData): void {
  // Passive skills don't trigger other passive skills.
  if (world.isTriggering) return;
  world.isTriggering = true;
  for (const listener of world.listeners) {
    const { unit, skill } = listener;
    if (skill.tiggerCondition?.[0] !== type || unit.isDead) continue;
    if (listener.round !== world.round) listener.times = 0;
    listener.round = world.round;
    if (listener.times >= skill.roundTrTimes || !checkCondition(skill.tiggerCondition, unit, world)) continue;
    listener.times++;
    executeSkill(unit, skill, world, world.random);
  }
  world.isTriggering = false;
}
