import { tableRows } from '#config/AssetWriter';
import { BuffLO, BuffResLO } from '#config/tables/skill';
import { EAttrType_Battle_Enum as Attr, EBuffType_Battle_Enum as Type } from '#proxy/BattleProto';
import { buffPlaceOf } from '../../characters/effects/battle/marks';

interface Buff {
  type: Type;
  icon: string;
  name: string;
  /** Description of the effect. {0} is the value in percent, {1} the number of rounds. */
  words: string;
  rounds: number;
  attr?: readonly [attr: Attr, value: number];
}

/** Marks that are shown behind the unit. All others are in front. */
const MARKS_BEHIND_UNIT: readonly string[] = ['buff_rage', 'buff_haste'];

/** Returns the table columns for a buff's mark. Buffs without a duration have no mark. */
function markColumns(name: string, { rounds }: Buff) {
  if (rounds === 0) return { modelId: '', effectPosition: 0, effectlayer: 0 };
  const modelId = `buff_${name}`;
  return { modelId, effectPosition: buffPlaceOf(modelId), effectlayer: MARKS_BEHIND_UNIT.includes(modelId) ? 1 : 0 };
}

/** All buffs. The code of a buff is given by its position in this list. */
const BUFFS = {
  stun: { type: Type.Benumb, icon: 'skill/stars', name: '眩晕', words: '眩晕{1}回合', rounds: 1 },
  silence: { type: Type.Silence, icon: 'skill/sleep', name: '沉默', words: '沉默{1}回合', rounds: 2 },
  freeze: { type: Type.Frozen, icon: 'skill/frost', name: '冰冻', words: '冰冻{1}回合', rounds: 1 },
  taunt: { type: Type.Taunt, icon: 'skill/bark', name: '嘲讽', words: '{1}回合内只盯着自己', rounds: 1 },
  burn: {
    type: Type.Firing,
    icon: 'skill/fire',
    name: '灼烧',
    words: '灼烧{1}回合，每回合损失攻击{0}%的生命',
    rounds: 2,
    attr: [Attr.AtkShare, 3000],
  },
  poison: {
    type: Type.Posioned,
    icon: 'skill/poison',
    name: '中毒',
    words: '中毒{1}回合，每回合损失攻击{0}%的生命',
    rounds: 3,
    attr: [Attr.AtkShare, 2000],
  },
  regeneration: {
    type: Type.BloodResume,
    icon: 'skill/heal',
    name: '回春',
    words: '每回合恢复{0}%的生命，持续{1}回合',
    rounds: 3,
    attr: [Attr.LifeShare, 600],
  },
  shield: {
    type: Type.Shield,
    icon: 'skill/guard',
    name: '护盾',
    words: '获得生命{0}%的护盾，持续{1}回合',
    rounds: 2,
    attr: [Attr.LifeShare, 1500],
  },
  immunity: { type: Type.Immune, icon: 'skill/wings', name: '免疫', words: '免疫减益{1}回合', rounds: 2 },
  dispel: { type: Type.Disperse, icon: 'skill/storm', name: '驱散', words: '失去所有增益', rounds: 0 },
  cleanse: { type: Type.DebuffsDisperse, icon: 'skill/leaf', name: '净化', words: '摆脱所有减益', rounds: 0 },
  rage: {
    type: Type.AttackAdd,
    icon: 'buff/attack_up',
    name: '攻击提升',
    words: '攻击提升{0}%，持续{1}回合',
    rounds: 2,
    attr: [Attr.AtkShare, 2500],
  },
  guard: {
    type: Type.DefenceAdd,
    icon: 'buff/defence_up',
    name: '防御提升',
    words: '防御提升{0}%，持续{1}回合',
    rounds: 2,
    attr: [Attr.DefenceShare, 5000],
  },
  haste: {
    type: Type.SpeedAdd,
    icon: 'buff/speed_up',
    name: '速度提升',
    words: '速度提升{0}%，持续{1}回合',
    rounds: 2,
    attr: [Attr.SpeedShare, 3000],
  },
  focus: {
    type: Type.CritAdd,
    icon: 'buff/crit_up',
    name: '暴击提升',
    words: '暴击提升{0}%，持续{1}回合',
    rounds: 2,
    attr: [Attr.Crit, 3000],
  },
  sunder: {
    type: Type.DefenceReducce,
    icon: 'buff/defence_down',
    name: '防御降低',
    words: '防御降低{0}%，持续{1}回合',
    rounds: 2,
    attr: [Attr.DefenceShare, 4000],
  },
  weaken: {
    type: Type.AttackReducce,
    icon: 'buff/attack_down',
    name: '攻击降低',
    words: '攻击降低{0}%，持续{1}回合',
    rounds: 2,
    attr: [Attr.AtkShare, 2500],
  },
  rampart: {
    type: Type.FreeHurtAdd,
    icon: 'buff/defence_up',
    name: '壁垒',
    words: '受到的伤害降低{0}%，持续{1}回合',
    rounds: 3,
    attr: [Attr.FreeHurt, 5000],
  },
} as const satisfies Record<string, Buff>;
export type BuffName = keyof typeof BUFFS;

const BUFF_ENTRIES: readonly (readonly [string, Buff])[] = Object.entries(BUFFS);

export const buffCode = (name: BuffName): number => BUFF_ENTRIES.findIndex(([known]) => known === name) + 1;

export function describeBuff(name: BuffName): string {
  const { words, rounds, attr }: Buff = BUFFS[name];
  return words.replace('{0}', String((attr?.[1] ?? 0) / 100)).replace('{1}', String(rounds));
}

export default [
  tableRows(
    BuffLO,
    BUFF_ENTRIES.map(([, { type, rounds, attr }], i) => ({
      code: i + 1,
      type,
      totalTimes: rounds,
      tiggerCondition: undefined,
      attr: attr ? [attr] : '',
    })),
  ),
  tableRows(
    BuffResLO,
    BUFF_ENTRIES.map(([key, buff]) => ({
      type: buff.type,
      icon: buff.icon,
      jumpName: buff.name,
      derma: undefined,
      ...markColumns(key, buff),
    })),
  ),
];
