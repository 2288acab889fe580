/*
 * Turns short definitions of skills and buffs into the rows of four config tables. The words and
 * numbers of an active skill come from `DEEDS`, those of a passive one are computed from job and
 * step, and both end up in `SKILLS`. `SKILL_TABLES` walks that list twice, once for the skills and
 * once for their effects, and the two rows meet through `effectId`. An effect names its buff by
 * key, which becomes the code of a buff row, and that row shares its type with the row for its
 * icon.
 */
import { rows } from '#config/AssetWriter';
import { BuffLO, BuffResLO, SkillBaseLO, SkillEffectLO } from '#config/tables/skill';
import {
  ESkillActionType_Battle_Enum as Action,
  EAttrType_Battle_Enum as Attr,
  EBuffType_Battle_Enum as Buff,
  EHurtTargetType_Battle_Enum as Filter,
  BattleNumberSource_Battle_Enum as Source,
  ETargetType_Battle_Enum as Target,
} from '#proxy/BattleProto';
import type { Job } from '../characters/looks';
import { PACK } from './pack';

/** Burning and poison take such a share of the attack each round. */
const BUFFS = {
  stun: { code: 1, type: Buff.Benumb, totalTimes: 1, attr: [], icon: 'stars', name: '眩晕' },
  burn: { code: 2, type: Buff.Firing, totalTimes: 2, attr: [[Attr.AtkShare, 3000]], icon: 'fire', name: '灼烧' },
  freeze: { code: 3, type: Buff.Frozen, totalTimes: 1, attr: [], icon: 'frost', name: '冰冻' },
  poison: { code: 4, type: Buff.Posioned, totalTimes: 3, attr: [[Attr.AtkShare, 2000]], icon: 'poison', name: '中毒' },
  rage: { code: 5, type: Buff.AttackAdd, totalTimes: 2, attr: [[Attr.AtkShare, 2500]], icon: 'muscle', name: '攻击' },
  guard: {
    code: 6,
    type: Buff.DefenceAdd,
    totalTimes: 2,
    attr: [[Attr.DefenceShare, 5000]],
    icon: 'guard',
    name: '防御',
  },
} as const;

interface Effect {
  target: Target;
  /** In thousandths of the attack; of the life that was lost when it heals. */
  power: number;
  /** Who is picked and how many; everybody when there is none. */
  pick?: readonly [filter: Filter, count: number];
  /**
   * The effect row stores the `code` of this buff instead of the key, so 'poison' becomes [4].
   */
  buff?: keyof typeof BUFFS;
}

const enemies = (power: number, pick?: Effect['pick'], buff?: Effect['buff']): Effect => {
  return { target: Target.Enemy, power, pick, buff };
};
/**
 * Without a `pick`, help goes to the whole team. A power of 0 is for deeds that only add a buff,
 * such as `guard`.
 */
const allies = (power: number, buff?: Effect['buff']): Effect => ({ target: Target.Ally, power, buff });

/** What active skills do, after the words for it. */
const DEEDS = {
  strike: ['对最前方的敌人造成220%攻击的伤害', enemies(2200, [Filter.Front, 1])],
  ambush: ['对生命最低的敌人造成250%攻击的伤害', enemies(2500, [Filter.LowestLife, 1])],
  sweep: ['对所有敌人造成90%攻击的伤害', enemies(900)],
  volley: ['对三名随机敌人造成130%攻击的伤害', enemies(1300, [Filter.Random, 3])],
  stun: ['对最前方的敌人造成160%攻击的伤害，并使其眩晕1回合', enemies(1600, [Filter.Front, 1], 'stun')],
  freeze: ['对两名随机敌人造成110%攻击的伤害，并使其冰冻1回合', enemies(1100, [Filter.Random, 2], 'freeze')],
  burn: ['对两名随机敌人造成130%攻击的伤害，并使其灼烧2回合', enemies(1300, [Filter.Random, 2], 'burn')],
  poison: ['对两名随机敌人造成120%攻击的伤害，并使其中毒3回合', enemies(1200, [Filter.Random, 2], 'poison')],
  heal: ['为所有队友恢复已损失生命的30%', allies(300)],
  guard: ['使所有队友的防御提升50%，持续2回合', allies(0, 'guard')],
  rage: ['使所有队友的攻击提升25%，持续2回合', allies(0, 'rage')],
} as const satisfies Record<string, readonly [text: string, effect: Effect]>;
/**
 * Nothing derives the words of a deed from its numbers, so both have to change together: a power
 * of 2200 reads as 220%, and the rounds in the text repeat the `totalTimes` of the buff.
 */
export type Deed = keyof typeof DEEDS;

interface Skill {
  id: number;
  name: string;
  icon: string;
  desc: string;
  action: Action;
  /**
   * Passive skills have none, so they get an empty `skillEffect` and no row in the effect table.
   */
  effect?: Effect;
  /** What a passive skill gives for good. */
  attr?: readonly (readonly [attr: Attr, value: number])[];
}

/**
 * The position of a job is also its index in `ATTACKS` and `ENEMY_DEEDS` and goes into its passive
 * ids, so the three lists must keep the same order. For example, 'support' is at 4: it has attack
 * 1005, the deed 'heal' under id 2905, and passives from 3041 on.
 */
const JOBS: readonly Job[] = ['warrior', 'tank', 'assassin', 'mage', 'support', 'shooter'];

const ATTACKS: readonly Skill[] = [
  ['挥砍', 'swords'],
  ['重拳', 'fist'],
  ['利齿', 'bite'],
  ['念弹', 'bolt'],
  ['铃声', 'song'],
  ['射击', 'shot'],
].map(([name, icon], i) => ({
  id: 1001 + i,
  name,
  icon,
  desc: '对最前方的敌人造成100%攻击的伤害',
  action: Action.Normal,
  effect: enemies(1000, [Filter.Front, 1]),
}));

/** Each job learns these three, one after another. */
const PASSIVES = [
  ['强健', 'muscle', '生命', Attr.LifeShare],
  ['勇猛', 'fire', '攻击', Attr.AtkShare],
  ['坚韧', 'guard', '防御', Attr.DefenceShare],
] as const;

const passive = (job: number, step: number): Skill => {
  // Adding the job rotates the list: jobs 0 and 3 start with life, 1 and 4 with attack, 2 and 5
  // with defence. Three steps in a row give three different remainders, so no job gets an
  // attribute twice.
  const [name, icon, text, attr] = PASSIVES[(job + step) % PASSIVES.length];
  // Later steps give more: 800, 1200 and 1600 ten-thousandths, which the text shows as 8%, 12% and
  // 16%.
  const value = 800 + 400 * step;
  // Ten ids are set aside for each job, so job 2 has 3021 to 3023. An eleventh step would collide
  // with the next job.
  return {
    id: 3001 + job * 10 + step,
    name: `${name}${'ⅠⅡⅢ'[step]}`,
    icon,
    desc: `${text}提升${value / 100}%`,
    action: Action.Passive,
    attr: [[attr, value]],
  };
};

const active = (id: number, name: string, icon: string, deed: Deed): Skill => {
  const [desc, effect] = DEEDS[deed];
  return { id, name, icon, desc, action: Action.Action, effect };
};

/** Enemies have the skill of their job. */
const ENEMY_DEEDS: readonly Deed[] = ['strike', 'stun', 'ambush', 'volley', 'heal', 'burn'];

/** Each torch has its skill beside the strike that every torch has. */
export const TORCH_SKILLS = [1101, 1102, 1103];

/**
 * Ids must be unique, because the effect ids derive from them, so the ids in `PACK` have to stay
 * clear of the ranges used here. In the first entry, the fields after the spread replace the
 * copied ones, which gives the torches an attack with its own id and a random target.
 */
const SKILLS: readonly Skill[] = [
  { ...ATTACKS[0], id: 1000, name: '火把', icon: 'fire', effect: enemies(1000, [Filter.Random, 1]) },
  active(TORCH_SKILLS[0], '飞溅的火星', 'fire', 'burn'),
  active(TORCH_SKILLS[1], '燎原', 'comet', 'sweep'),
  active(TORCH_SKILLS[2], '龙息', 'storm', 'volley'),
  ...ATTACKS,
  ...PACK.map(({ skill }) => active(skill.id, skill.name, skill.icon, skill.deed)),
  ...ENEMY_DEEDS.map((deed, i) => active(2901 + i, '捣乱', 'storm', deed)),
  ...JOBS.flatMap((_, job) => PASSIVES.map((_, step) => passive(job, step))),
];

/** The skills that a job brings with it, by the columns of a hero. */
export function jobSkills(job: Job) {
  // A job that is not in `JOBS` would give -1, and the lookups below would throw.
  const i = JOBS.indexOf(job);
  // Runs `passive` again just for the ids, so they can't differ from those in `SKILLS`.
  const [posSkill1, posSkill2, posSkill3] = PASSIVES.map((_, step) => passive(i, step).id);
  return { normalSkill: ATTACKS[i].id, actSkill: 2901 + i, posSkill1, posSkill2, posSkill3 };
}

/**
 * A skill has at most one effect, so a 0 after its id is enough: skill 2901 has effect 29010.
 */
const effectId = (skill: Skill) => skill.id * 10;

export const SKILL_TABLES = [
  rows(
    SkillBaseLO,
    SKILLS.map((skill) => ({
      id: skill.id,
      name: skill.name,
      subType: 0,
      desc: skill.desc,
      iconName: skill.icon,
      conduct: 0,
      action: skill.action,
      angerCost: skill.action === Action.Action ? 100 : 0,
      level: 1,
      skillEffect: skill.effect ? [effectId(skill)] : [],
      tiggerCondition: undefined,
      times: 0,
      attr: skill.attr ?? '',
      invalid: 0,
      subSkills: [],
      skillType: 0,
      killRecover: 0,
      nextCode: 0,
      label: '',
      roundTrTimes: 0,
      allTrTimes: 0,
      derma: [],
    })),
  ),
  rows(
    SkillEffectLO,
    SKILLS.flatMap((skill) => {
      const { effect } = skill;
      // `flatMap` drops the empty array, so the skill leaves no row, while the object returned
      // below counts as one row.
      if (!effect) return [];
      // The side decides which source the coefficient is a share of. A deed without power, such as
      // `rage`, gets type 0 and coefficient 0, and its row matters for the buff alone.
      const isEnemy = effect.target === Target.Enemy;
      return {
        id: effectId(skill),
        type: effect.power ? 1 : 0,
        targetType: effect.target,
        hurtTarget: effect.pick ?? [],
        coefficient: effect.power,
        buff: effect.buff ? [BUFFS[effect.buff].code] : [],
        tiggerCondition: undefined,
        numericalSource: isEnemy ? Source.AtkP : Source.TMLife,
        modelId: '',
        addition: '',
        buffFirst: 0,
        typeEx: [],
      };
    }),
  ),
  rows(
    BuffLO,
    Object.values(BUFFS).map(({ code, type, totalTimes, attr }) => ({
      code,
      type,
      totalTimes,
      tiggerCondition: undefined,
      attr,
    })),
  ),
  rows(
    BuffResLO,
    Object.values(BUFFS).map(({ type, icon, name }) => ({
      type,
      icon: `skill/${icon}`,
      modelId: '',
      effectPosition: 0,
      jumpName: name,
      effectlayer: 0,
      derma: undefined,
    })),
  ),
];
