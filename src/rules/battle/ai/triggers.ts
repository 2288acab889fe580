import type { EConditionType_Battle_Enum as Condition } from '#proxy/BattleProto';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { checkCondition } from './conditions';
import { executeSkill } from './effects';

/** Lets passive skills answer what has just happened, each as often in a round as its row allows. */
export function triggerEvent(type: Condition, world: BattleAIWorldData): void {
  // Answers don't answer one another.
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
