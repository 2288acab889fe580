/*
 * Carries out the effects of skills. For each effect `executeSkill` chooses targets, and
 * `executeEffect` rolls the random events and passes them on with the executor that the effect's
 * type selects. Damage and healing take their number from the attributes, change the target's life
 * and report it in results, into which the buffs of the same effect are written too.
 */
import type { BattleResVo } from '#proxy/BattleDefProto';
import { EAttrType_Battle_Enum as Attr, EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import type { RandomStream } from '../../RandomStream';
import { BattleEntityType } from '../BattleClientDef';
import type { BattleAIEntity } from './BattleAIEntity';
import type { BattleAISkillData, BattleAISkillEffectData } from './BattleAISkillData';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { executeBuffList } from './buffs';
import { getNumericalSource, hasStatus, reduceByDefence, rollStatus, roundUp } from './damage';
import { deferHit } from './pendingHits';
import { chooseTargets } from './targets';

/**
 * Added once per attack by a hero, however many hits the damage is split into.
 */
const ANGER_PER_HIT = 10;
const SINGLE_HIT = [1];

/** One effect of a skill on one unit. `status` contains the outcome of the attack's random events. */
export interface EffectOnTarget {
  readonly source: BattleAIEntity;
  readonly effect: BattleAISkillEffectData;
  readonly target: BattleAIEntity;
  readonly world: BattleAIWorldData;
  readonly status: number;
}

/** Functions that execute the effects of skills. The index is the effect's `type`. */
const EXECUTORS = [applyBuffs, applyDamageOrHeal, deferHit];

export function executeSkill(
  source: BattleAIEntity,
  skill: BattleAISkillData,
  world: BattleAIWorldData,
  random: RandomStream,
): void {
  for (const effect of skill.effectLst) {
    // Targets are chosen anew for each effect, after the previous effects have been executed.
    for (const target of chooseTargets(source, effect, world, random)) {
      executeEffect(source, effect, target, world, random);
    }
  }
}

export function executeEffect(
  source: BattleAIEntity,
  effect: BattleAISkillEffectData,
  target: BattleAIEntity,
  world: BattleAIWorldData,
  random: RandomStream,
): void {
  // For a type without an executor the arguments aren't evaluated either, so no random numbers are
  // drawn.
  EXECUTORS[effect.type]?.({ source, effect, target, world, status: rollStatus(source, target, effect, random) });
}

/** Adds the effect's buffs, without damage or healing. */
function applyBuffs({ source, effect, target, world }: EffectOnTarget): void {
  const result = world.createResult(target, source, effect);
  executeBuffList(target, effect.buffLstBeforeSkill, world, result, source);
  // An unmet condition in the first list doesn't keep the second from being tried.
  executeBuffList(target, effect.buffLstAfterSkill, world, result, source);
  world.addResult(result, target);
}

/** Damages an enemy, or heals an ally. */
export function applyDamageOrHeal(effectOnTarget: EffectOnTarget): void {
  const { source, effect, target, world, status } = effectOnTarget;
  if (target.isDead) return;
  let result = world.createResult(target, source, effect);
  // Must come before the buffs, as `executeBuffList` reads from it whether control effects are
  // resisted. A miss is still posted, with nothing but its status.
  result.baseResVo.status = status;
  if (!hasStatus(status, Status.Miss)) {
    // These buffs come before the number is calculated, so changes to attributes already count for
    // this attack.
    executeBuffList(target, effect.buffLstBeforeSkill, world, result, source);
    const number = getNumericalSource(source, target, effect, status);
    if (source.camp === target.camp) {
      // With 0.2 from the healer and 0.1 from the target, 500 becomes 650.
      const factor = 1 + source.getAttr(Attr.Crue) + target.getAttr(Attr.BeCrue);
      result.baseResVo.value = target.heal(roundUp(number * factor));
    } else if (number > 0) result = dealDamage(effectOnTarget, reduceByDefence(number, effectOnTarget), result);
    // After damage, `result` is that of the last hit, so these buffs are reported together with
    // it.
    if (!target.isDead) executeBuffList(target, effect.buffLstAfterSkill, world, result, source);
  }
  world.addResult(result, target);
}

/** Damages the target in as many hits as the scene shows. Returns the result of the last hit. */
function dealDamage(
  { source, effect, target, world, status }: EffectOnTarget,
  amount: number,
  first: BattleResVo,
): BattleResVo {
  const weights = world.mulDamageConfig.get(effect.effectID) ?? SINGLE_HIT;
  let weight = 0;
  for (const each of weights) weight += each;
  let result = first;
  let left = amount;
  let lifeLost = 0;
  for (let i = 0; i < weights.length; i++) {
    const isLast = i === weights.length - 1;
    // Parts are rounded down and the last hit takes the rest, so nothing is lost: 100 over three
    // equal weights gives 33, 33 and 34.
    const part = isLast ? left : Math.floor((amount * weights[i]) / weight);
    left -= part;
    const lifeLostByHit = target.applyDamage(part);
    lifeLost += lifeLostByHit;
    result.baseResVo.value = -lifeLostByHit;
    // The last result isn't posted here, because the caller still adds buffs to it and then posts
    // it.
    if (isLast) break;
    world.addResult(result, target);
    result = world.createResult(target, source, effect);
    result.baseResVo.status = status;
  }
  if (source.type === BattleEntityType.HERO) {
    target.addAnger(ANGER_PER_HIT);
    applyLifeStealAndReflection(source, target, world, lifeLost);
  }
  return result;
}

/**
 * Applies the life that the attacker steals, and the damage that the target reflects. The scene shows both at the end
 * of the action.
 */
function applyLifeStealAndReflection(
  source: BattleAIEntity,
  target: BattleAIEntity,
  world: BattleAIWorldData,
  lifeLost: number,
): void {
  // Healing comes before the reflected damage, so stolen life can keep the attacker alive: with 5
  // life, 20 stolen and 10 reflected, 15 are left.
  const stolenLife = source.heal(roundUp(lifeLost * source.getAttr(Attr.SockBlood)));
  const reflectedDamage = source.applyDamage(roundUp(lifeLost * target.getAttr(Attr.AntiInjury)));
  // Checks both amounts rather than their difference: 20 stolen and 20 reflected still post a
  // result, with the value 0.
  if (stolenLife === 0 && reflectedDamage === 0) return;
  const result = world.createResult(source);
  result.baseResVo.value = stolenLife - reflectedDamage;
  world.addResult(result, source);
}
