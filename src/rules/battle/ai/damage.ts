import {
  EAttrType_Battle_Enum as Attr,
  BattleNumberSource_Battle_Enum as Source,
  EEffectStatus_Battle_Enum as Status,
} from '#proxy/BattleProto';
import type { RandomStream } from '../../RandomStream';
import { BattleEntityType } from '../BattleClientDef';
import type { BattleAIEntity } from './BattleAIEntity';
import type { BattleAISkillEffectData } from './BattleAISkillData';
import type { EffectOnTarget } from './effects';

/** Rounds up, ignoring floating-point errors. */
export const roundUp = (value: number): number => Math.ceil(value - 1e-6);

export const hasStatus = (status: number, flag: Status): boolean => (status & (1 << flag)) !== 0;

/**
 * Random events that help the target. Each entry contains the status flag, the target's attribute that makes the event
 * more likely, and the attacker's attribute that makes it less likely.
 */
const EVASION_EVENTS = [
  [Status.Miss, Attr.Miss, Attr.Hit],
  [Status.Parry, Attr.Parry, Attr.Precise],
  [Status.FreeControl, Attr.FreeControl, Attr.BuffControl],
] as const;

/**
 * Decides all random events of an attack when the attack begins. The order in which its hits land then makes no
 * difference. Attacks of torches have no random events.
 */
export function rollStatus(
  source: BattleAIEntity,
  target: BattleAIEntity,
  { numericalSource }: BattleAISkillEffectData,
  random: RandomStream,
): number {
  if (source.type === BattleEntityType.TORCH) return 0;
  const isCrit = random.nextBoolean(source.getAttr(Attr.Crit) - target.getAttr(Attr.Tough));
  let status = isCrit && numericalSource === Source.AtkP ? 1 << Status.Crit : 0;
  // Units don't evade effects of their allies.
  if (source.camp === target.camp) return status;
  for (const [flag, raisingAttr, loweringAttr] of EVASION_EVENTS) {
    if (random.nextBoolean(target.getAttr(raisingAttr) - source.getAttr(loweringAttr))) status |= 1 << flag;
  }
  return status;
}

/** Returns the damage or healing of an effect, before the target's defence is applied. */
export function getNumericalSource(
  source: BattleAIEntity,
  target: BattleAIEntity,
  effect: BattleAISkillEffectData,
  status: number,
): number {
  const applyCoefficient = (value: number) => roundUp((value * effect.coefficient) / 1000);
  if (effect.numericalSource === Source.TMLife)
    return applyCoefficient(roundUp(target.getInitAttr(Attr.Life) - target.life));
  if (effect.numericalSource !== Source.AtkP) return 0;
  const value = applyCoefficient(source.getAttr(Attr.Atk));
  if (!hasStatus(status, Status.Crit)) return value;
  return roundUp(value * (1 + source.getAttr(Attr.CritHurt) - target.getAttr(Attr.CritHurtFree)));
}

/** Pairs of attributes that change all damage: the attacker's raises it, the target's reduces it. */
const DAMAGE_MODIFIERS = [
  [Attr.Hurt, Attr.FreeHurt],
  [Attr.HurtRate2, Attr.FreeHurtRate2],
  [Attr.FinalHurtAdd, Attr.FinalFreeHurt],
] as const;
const SKILL_DAMAGE_MODIFIERS = [
  ...DAMAGE_MODIFIERS,
  [Attr.SkillHurt, Attr.BeSkillHurt],
  [Attr.SkillHurtAdd, Attr.SkillHurtFree],
] as const;
/** Ratio of the damage that is left after a parry. */
const PARRIED_DAMAGE_RATIO = 0.7;

/**
 * Returns the damage that is left after the target's defence. Only the ratio of attack to defence matters, so fights
 * don't become longer when both values grow.
 */
export function reduceByDefence(value: number, { source, effect, target, status }: EffectOnTarget): number {
  // A tap does exactly the damage that the button shows.
  if (source.type === BattleEntityType.TORCH) return value;
  const attack = Math.max(1, source.getAttr(Attr.Atk));
  const defence = Math.max(0, target.getAttr(Attr.Defence) * (1 - source.getAttr(Attr.ArmorBreak)));
  let left = (value * attack) / (attack + defence);
  for (const [raisingAttr, loweringAttr] of effect.isAction ? SKILL_DAMAGE_MODIFIERS : DAMAGE_MODIFIERS) {
    left *= Math.max(0.1, 1 + source.getAttr(raisingAttr) - target.getAttr(loweringAttr));
  }
  if (hasStatus(status, Status.Parry)) left *= Math.max(0.1, PARRIED_DAMAGE_RATIO - target.getAttr(Attr.ParryCoff));
  return Math.max(1, roundUp(left));
}
