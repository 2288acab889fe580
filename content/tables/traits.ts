/*
 * Defines the special traits of bosses as skills with lasting attributes and, for some, an answer
 * to certain buffs. The position of a trait in `TRAITS` gives its skill id, and `traitSkillId` and
 * `TRAIT_SKILLS` both count from the same first id, so a boss's trait finds its row. Reordering
 * the traits therefore changes their ids.
 */
import {
  EAttrType_Battle_Enum as Attr,
  EBuffType_Battle_Enum as Buff,
  EConditionType_Battle_Enum as Condition,
  ETargetType_Battle_Enum as Target,
} from '#proxy/BattleProto';
import type { GearSkill } from './gearSkills';
import type { Effect } from './skillActions';

interface TraitDefinition extends Omit<GearSkill, 'id'> {
  /** Effects that the boss applies to itself as soon as it gets one of the buffs in `to`, at most `times` per round. */
  answer?: { readonly to: readonly Buff[]; readonly effects: readonly Effect[]; readonly times: number };
}

/**
 * With a power of 0 this only removes buffs and heals nothing, unlike the `rinse` action, which
 * cleanses with a power of 250.
 */
const CLEANSE_SELF: readonly Effect[] = [{ target: Target.Self, power: 0, buff: 'cleanse' }];

/** Traits of bosses. Each one has a different weakness. */
const TRAITS = {
  armour: { name: '铁皮', icon: 'guard', words: '厚得打不动，可火烧和中毒照样疼', attr: [[Attr.DefenceShare, 20_000]] },
  bubbles: {
    name: '滑溜溜',
    icon: 'tide',
    words: '灼烧和中毒一沾身就洗掉，只怕实打实的拳头',
    attr: [[Attr.LifeShare, 1000]],
    answer: { to: [Buff.Firing, Buff.Posioned], effects: CLEANSE_SELF, times: 9 },
  },
  claws: { name: '利爪', icon: 'bite', words: '专挑躲在后面的，后排要站得住', attr: [[Attr.AtkShare, 20_000]] },
  grumpy: { name: '一点就着', icon: 'fire', words: '越挨打越生气，让它安静才安全', attr: [[Attr.SkillHurt, 25_000]] },
  charged: { name: '带电', icon: 'bolt', words: '出手飞快，带上不怕冻的', attr: [[Attr.SpeedShare, 8000]] },
  thorns: { name: '冰刺', icon: 'frost', words: '谁打它谁也疼，记得带上奶妈', attr: [[Attr.AntiInjury, 12_000]] },
  rampart: { name: '壁垒', icon: 'guard', words: '举起盾来刀枪不入，驱散才打得动', attr: [[Attr.DefenceShare, 5000]] },
} as const satisfies Record<string, TraitDefinition>;
export type Trait = keyof typeof TRAITS;

const FIRST_SKILL_ID = 6801;
/**
 * Keys and values of an object come in the same order, so an index here fits `Object.values`
 * below. For example, `claws` is at 2 and has id 6803 in both.
 */
const TRAIT_NAMES = Object.keys(TRAITS);

export const traitSkillId = (trait: Trait): number => FIRST_SKILL_ID + TRAIT_NAMES.indexOf(trait);
export const TRAIT_SKILLS: readonly (TraitDefinition & GearSkill)[] = Object.values(TRAITS).map((trait, i) => ({
  ...trait,
  id: FIRST_SKILL_ID + i,
}));

/**
 * The buffs stay a nested list in third place, so one condition covers several of them, such as
 * burning and poison for `bubbles`.
 */
export const buffTriggerCondition = (buffs: readonly Buff[]) => [Condition.BuffTrigger, Target.Self, buffs] as const;
