import type { EConditionType_Battle_Enum as Condition } from '#proxy/BattleProto';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { checkCondition } from './conditions';
import { executeSkill } from './effects';

/**
 * Executes the passive skills that an event triggers. Each skill can only be triggered a certain number of times per
 * round.
 */
export function triggerEvent(type: Condition, world: BattleAIWorldData): void {
  // Passive skills don't trigger other passive skills.
  if (world.isTriggeringPassiveSkill) return;
  world.isTriggeringPassiveSkill = true;
  for (const passiveSkill of world.passiveSkills) {
    const { unit, skill } = passiveSkill;
    if (skill.tiggerCondition?.[0] !== type || unit.isDead) continue;
    if (passiveSkill.round !== world.round) passiveSkill.times = 0;
    passiveSkill.round = world.round;
    if (passiveSkill.times >= skill.roundTrTimes || !checkCondition(skill.tiggerCondition, unit, world)) continue;
    passiveSkill.times++;
    executeSkill(unit, skill, world, world.random);
  }
  world.isTriggeringPassiveSkill = false;
}
