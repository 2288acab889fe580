import {
  EAttrType_Battle_Enum as Attr,
  BattleNumberSource_Battle_Enum as Source,
  EEffectStatus_Battle_Enum as Status,
} from '#proxy/BattleProto';
import type { RandomStream } from '../../RandomStream';
import { BattleEntityType } from '../BattleClientDef';
import type { BattleAIEntity } from './BattleAIEntity';
import type { BattleAISkillEffectData } from './BattleAISkillData';
import type { Deed } from './effects';

/** Rounds up; what floating point leaves behind doesn't make a point more. */
export const roundUp = (value: number): number => Math.ceil(value - 1e-6);

export const hasStatus = (status: number, flag: Status): boolean => (status & (1 << flag)) !== 0;

/** What can go the target's way: the attribute that makes it likely, and the one by which the attacker prevents it. */
const LUCK = [
  [Status.Miss, Attr.Miss, Attr.Hit],
  [Status.Parry, Attr.Parry, Attr.Precise],
  [Status.FreeControl, Attr.FreeControl, Attr.BuffControl],
] as const;

/** Luck is decided when the blow begins, so that it doesn't matter in which order blows land. Torches have none. */
export function rollStatus(
  source: BattleAIEntity,
  target: BattleAIEntity,
  { numericalSource }: BattleAISkillEffectData,
  random: RandomStream,
): number {
  if (source.type === BattleEntityType.TORCH) return 0;
  const isCrit = random.chance(source.getAttr(Attr.Crit) - target.getAttr(Attr.Tough));
  let status = isCrit && numericalSource === Source.AtkP ? 1 << Status.Crit : 0;
  // Nobody evades help.
  if (source.camp === target.camp) return status;
  for (const [flag, more, less] of LUCK) {
    if (random.chance(target.getAttr(more) - source.getAttr(less))) status |= 1 << flag;
  }
  return status;
}

/** The number behind an effect, before anybody defends against it. */
export function getNumericalSource(
  source: BattleAIEntity,
  target: BattleAIEntity,
  effect: BattleAISkillEffectData,
  status: number,
): number {
  const part = (value: number) => roundUp((value * effect.coefficient) / 1000);
  if (effect.numericalSource === Source.TMLife) return part(roundUp(target.getInitAttr(Attr.Life) - target.life));
  if (effect.numericalSource !== Source.AtkP) return 0;
  const value = part(source.getAttr(Attr.Atk));
  if (!hasStatus(status, Status.Crit)) return value;
  return roundUp(value * (1 + source.getAttr(Attr.CritHurt) - target.getAttr(Attr.CritHurtFree)));
}

/** Shares that the attacker adds to any blow, each with the one by which the target takes away. */
const ANY_BLOW = [
  [Attr.Hurt, Attr.FreeHurt],
  [Attr.HurtRate2, Attr.FreeHurtRate2],
  [Attr.FinalHurtAdd, Attr.FinalFreeHurt],
] as const;
const SKILL_BLOW = [...ANY_BLOW, [Attr.SkillHurt, Attr.BeSkillHurt], [Attr.SkillHurtAdd, Attr.SkillHurtFree]] as const;
/** What comes through a parry. */
const PARRIED = 0.7;

/**
 * What is left of a blow when the target has defended itself. Defence counts against attack: both grow alike, so fights stay
 * as short as they are.
 */
export function afterDefence(value: number, { source, effect, target, status }: Deed): number {
  // A tap does what the player reads on the button.
  if (source.type === BattleEntityType.TORCH) return value;
  const attack = Math.max(1, source.getAttr(Attr.Atk));
  const defence = Math.max(0, target.getAttr(Attr.Defence) * (1 - source.getAttr(Attr.ArmorBreak)));
  let left = (value * attack) / (attack + defence);
  for (const [more, less] of effect.isAction ? SKILL_BLOW : ANY_BLOW) {
    left *= Math.max(0.1, 1 + source.getAttr(more) - target.getAttr(less));
  }
  if (hasStatus(status, Status.Parry)) left *= Math.max(0.1, PARRIED - target.getAttr(Attr.ParryCoff));
  return Math.max(1, roundUp(left));
}
