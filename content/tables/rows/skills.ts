import { tableRows } from '#config/AssetWriter';
import { SkillBaseLO, SkillEffectLO, type TriggerCondition } from '#config/tables/skill';
import { ATTR_CONFIG } from '#define/Attribute';
import {
  ESkillActionType_Battle_Enum as Action,
  EAttrType_Battle_Enum as Attr,
  EBuffType_Battle_Enum as Buff,
  EHurtTargetType_Battle_Enum as Filter,
  BattleNumberSource_Battle_Enum as Source,
  ETargetType_Battle_Enum as Target,
} from '#proxy/BattleProto';
import type { Job } from '../../characters/looks';
import { attackTreeLabel, leaderTreeLabel, SKILL_TREES, skillTreeLabel, TORCH_TREE_LABEL } from '../../skills';
import { STYLE_NAMES, STYLES, styleOf } from '../../skills/styles';
import { GEAR_SKILLS, type GearSkill } from '../gearSkills';
import { describeEffects, type Effect, SKILL_ACTIONS, type SkillAction } from '../skillActions';
import { TALENTS } from '../talents';
import { buffTriggerCondition, TRAIT_SKILLS, traitSkillId } from '../traits';
import { ENEMIES, LEADER_SKILLS, PLAYER_HEROES, type UnitDefinition } from '../units';
import { buffCode } from './buffs';

interface Skill {
  id: number;
  name: string;
  icon: string;
  desc: string;
  action: Action;
  /** Name of the skill's behaviour tree in `SKILL_TREES`. */
  tree?: string;
  effects?: readonly Effect[];
  /** Attributes that a passive skill adds permanently. */
  attr?: readonly (readonly [attr: Attr, value: number])[];
  /** Condition that triggers the effects of a passive skill. */
  answers?: TriggerCondition;
  /** Maximum number of times per round that the condition triggers the effects; 1 by default. */
  answerTimes?: number;
  /** Skills that follow this one and have the same targets. */
  followUpSkills?: readonly number[];
  /** Rarity of a talent. */
  level?: number;
}

const JOBS: readonly Job[] = ['warrior', 'tank', 'assassin', 'mage', 'support', 'shooter'];

const ATTACK_EFFECTS: readonly Effect[] = [{ target: Target.Enemy, power: 1000, pick: [Filter.Front, 1] }];

const ATTACK_SKILLS: readonly Skill[] = STYLE_NAMES.map((style, i) => ({
  id: 1001 + i,
  name: STYLES[style].attack,
  icon: STYLES[style].icon,
  desc: describeEffects(ATTACK_EFFECTS),
  action: Action.Normal,
  tree: attackTreeLabel(style),
  effects: ATTACK_EFFECTS,
}));

/** Passive skills that raise attributes. Every job learns all of them, but each in a different order. */
const PASSIVE_ATTRIBUTES = [
  ['强健', 'muscle', '生命', Attr.LifeShare],
  ['勇猛', 'fire', '攻击', Attr.AtkShare],
  ['坚韧', 'guard', '防御', Attr.DefenceShare],
] as const;

const createPassiveSkill = (job: number, step: number): Skill => {
  const [name, icon, text, attr] = PASSIVE_ATTRIBUTES[(job + step) % PASSIVE_ATTRIBUTES.length];
  const value = 800 + 400 * step;
  return {
    id: 3001 + job * 10 + step,
    name: `${name}${'ⅠⅡⅢ'[step]}`,
    icon,
    desc: `${text}提升${value / 100}%`,
    action: Action.Passive,
    attr: [[attr, value]],
  };
};

/** The last passive skill of tanks also gives them a shield when an enemy stuns, freezes or silences them. */
const CONTROL_RESISTANT_SKILL = { job: 'tank', step: 2 } as const;
const CONTROL_REACTION: readonly Effect[] = [{ target: Target.Self, power: 0, buff: 'shield' }];

function passiveSkillsOf(job: Job): Skill[] {
  const index = JOBS.indexOf(job);
  return PASSIVE_ATTRIBUTES.map((_, step) => {
    const skill = createPassiveSkill(index, step);
    if (job !== CONTROL_RESISTANT_SKILL.job || step !== CONTROL_RESISTANT_SKILL.step) return skill;
    const triggerCondition = buffTriggerCondition([Buff.Benumb, Buff.Frozen, Buff.Silence]);
    return {
      ...skill,
      desc: `${skill.desc}；受到控制时${describeEffects(CONTROL_REACTION)}`,
      effects: CONTROL_REACTION,
      answers: triggerCondition,
    };
  });
}

const createActiveSkill = (id: number, name: string, icon: string, action: SkillAction, tree: string): Skill => {
  const effects = SKILL_ACTIONS[action];
  return { id, name, icon, desc: describeEffects(effects), action: Action.Action, tree, effects };
};

const ownSkillOf = (unit: UnitDefinition): Skill => {
  const { id, name, icon, action } = unit.skill;
  return createActiveSkill(id, name, icon, action, skillTreeLabel(action, unit));
};

/** Difference between the ids of an awakened skill and the original skill. */
const AWAKENED_ID_OFFSET = 10_000;
/** Power of an awakened skill, in thousandths of the original skill. */
const AWAKENED_POWER = 1350;

/** Returns the awakened version of a skill, which is stronger. Skills that only add buffs also heal in this version. */
function awakenSkill(skill: Skill): Skill {
  const name = `真·${skill.name}`;
  const id = skill.id + AWAKENED_ID_OFFSET;
  if (skill.attr) {
    const attr = skill.attr.map(([type, value]) => [type, value * 2] as const);
    return {
      ...skill,
      id,
      name,
      attr,
      desc: skill.desc.replace(/[\d.]+%/, (text) => `${Number.parseFloat(text) * 2}%`),
    };
  }
  const effects = (skill.effects ?? []).map((effect) => ({
    ...effect,
    power: Math.round((effect.power * AWAKENED_POWER) / 1000),
  }));
  if (effects.every(({ power }) => power === 0)) effects.push({ target: Target.Ally, power: 200 });
  return { ...skill, id, name, effects, desc: describeEffects(effects) };
}

/**
 * Returns the ids of the skills that replace a hero's own skill and passive skills. Each awakening of the hero replaces
 * one of them.
 */
export const awakenedSkills = (unit: UnitDefinition): number[] =>
  [unit.skill, ...passiveSkillsOf(unit.job)].map(({ id }) => id + AWAKENED_ID_OFFSET);

/** Id of the skill that every torch uses when the player taps. */
const TORCH_ATTACK_ID = 1000;
/** Ids of the additional skills of torches, one for each kind of torch. */
export const TORCH_SKILLS = [1101, 1102, 1103];

const createTorchSkill = (id: number, name: string, icon: string, action: SkillAction) =>
  createActiveSkill(id, name, icon, action, TORCH_TREE_LABEL);

const EMBERS_SKILL = createTorchSkill(1104, '余烬', 'fire', 'embers');

function createDragonBreath(): Skill {
  const torchSkill = createTorchSkill(TORCH_SKILLS[2], '龙息', 'storm', 'dragonfire');
  return {
    ...torchSkill,
    desc: `${torchSkill.desc}，余烬再造成${SKILL_ACTIONS.embers[0].power / 10}%攻击的伤害`,
    followUpSkills: [EMBERS_SKILL.id],
  };
}

const toPassiveSkill = ({ attr, words, ...skill }: GearSkill): Skill => ({
  ...skill,
  attr,
  desc: [
    ...(words ? [words] : []),
    ...attr.map(([type, value]) => `${ATTR_CONFIG[type].name}提升${value / 100}%`),
  ].join('\n'),
  action: Action.Passive,
});

const ALL_SKILLS: readonly Skill[] = [
  {
    ...ATTACK_SKILLS[0],
    id: TORCH_ATTACK_ID,
    tree: TORCH_TREE_LABEL,
    name: '火把',
    icon: 'fire',
    // Aims at the weakest enemy, so that several taps defeat one enemy instead of hurting all of them a little.
    effects: [{ ...ATTACK_EFFECTS[0], pick: [Filter.LowestLife, 1] }],
  },
  createTorchSkill(TORCH_SKILLS[0], '火星', 'fire', 'sparks'),
  createTorchSkill(TORCH_SKILLS[1], '燎原', 'comet', 'wildfire'),
  createDragonBreath(),
  EMBERS_SKILL,
  ...ATTACK_SKILLS,
  ...PLAYER_HEROES.map(ownSkillOf),
  ...ENEMIES.map(ownSkillOf),
  ...JOBS.flatMap(passiveSkillsOf),
  ...[...PLAYER_HEROES.map(ownSkillOf), ...JOBS.flatMap(passiveSkillsOf)].map(awakenSkill),
  ...GEAR_SKILLS.map(toPassiveSkill),
  ...TRAIT_SKILLS.map(({ answer, ...trait }) => ({
    ...toPassiveSkill(trait),
    ...(answer && { effects: answer.effects, answers: buffTriggerCondition(answer.to), answerTimes: answer.times }),
  })),
  ...TALENTS.map((talent) => ({ ...toPassiveSkill(talent), level: talent.level })),
  ...LEADER_SKILLS.map(({ id, name, icon, action }) =>
    createActiveSkill(id, name, icon, action, leaderTreeLabel(action)),
  ),
];

/**
 * Returns the skills that a unit has besides its special one, by column of `HeroLO`. A boss's trait replaces the first
 * passive skill.
 */
export function commonSkills(unit: UnitDefinition) {
  const [first, posSkill2, posSkill3] = passiveSkillsOf(unit.job).map(({ id }) => id);
  const posSkill1 = unit.trait ? traitSkillId(unit.trait) : first;
  return { normalSkill: ATTACK_SKILLS[STYLE_NAMES.indexOf(styleOf(unit))].id, posSkill1, posSkill2, posSkill3 };
}

function treeOf({ name, tree = '' }: Skill): string {
  if (tree && !SKILL_TREES[tree]) throw new Error(`Unknown tree "${tree}" for ${name}`);
  return tree;
}

const effectId = (skill: Skill, index: number) => skill.id * 10 + index;

export default [
  tableRows(
    SkillBaseLO,
    ALL_SKILLS.map((skill) => ({
      id: skill.id,
      name: skill.name,
      subType: 0,
      desc: skill.desc,
      iconName: skill.icon,
      conduct: 0,
      action: skill.action,
      angerCost: skill.action === Action.Action ? 100 : 0,
      level: skill.level ?? 1,
      skillEffect: (skill.effects ?? []).map((_, i) => effectId(skill, i)),
      tiggerCondition: skill.answers,
      times: 0,
      attr: skill.attr ?? '',
      invalid: 0,
      subSkills: skill.followUpSkills ?? [],
      skillType: 0,
      killRecover: 0,
      nextCode: 0,
      label: treeOf(skill),
      roundTrTimes: skill.answers ? (skill.answerTimes ?? 1) : 0,
      allTrTimes: 0,
      derma: [],
    })),
  ),
  tableRows(
    SkillEffectLO,
    ALL_SKILLS.flatMap((skill) =>
      (skill.effects ?? []).map(({ target, power, pick, buff }, i) => ({
        id: effectId(skill, i),
        type: power === 0 ? 0 : skill.action === Action.Normal && skill.id !== TORCH_ATTACK_ID ? 2 : 1,
        targetType: target,
        hurtTarget: pick ?? [],
        coefficient: power,
        buff: buff ? [buffCode(buff)] : [],
        tiggerCondition: undefined,
        numericalSource: target === Target.Enemy ? Source.AtkP : Source.TMLife,
        modelId: '',
        addition: '',
        buffFirst: 0,
        typeEx: [],
      })),
    ),
  ),
];
