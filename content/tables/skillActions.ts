import { EHurtTargetType_Battle_Enum as Filter, ETargetType_Battle_Enum as Target } from '#proxy/BattleProto';
import { type BuffName, describeBuff } from './rows/buffs';

export interface Effect {
  target: Target;
  /**
   * Strength of the effect, in thousandths of the attack for damage, or of an ally's lost life for healing. It is 0 for
   * effects that only add a buff.
   */
  power: number;
  /** Which targets are picked, and how many. Without it, the effect applies to all targets. */
  pick?: readonly [filter: Filter, count: number];
  buff?: BuffName;
}

const hitEnemies = (power: number, pick?: Effect['pick'], buff?: BuffName): Effect => ({
  target: Target.Enemy,
  power,
  pick,
  buff,
});
const helpAllies = (buff?: BuffName, power = 0, pick?: Effect['pick']): Effect => ({
  target: Target.Ally,
  power,
  pick,
  buff,
});

const affectSelf = (buff: BuffName, power = 0): Effect => ({ target: Target.Self, power, buff });

const FRONT_TARGET = [Filter.Front, 1] as const;
const WEAKEST_TARGET = [Filter.LowestLife, 1] as const;
const BACK_TARGETS = [Filter.Back, 2] as const;
const randomTargets = (count: number) => [Filter.Random, count] as const;

/**
 * Damage of a torch's throw, in thousandths of a tap. A torch throws once in the time of ten taps, and better torches
 * throw more often. So no torch deals more than a twentieth of the heroes' damage, even if taps are strong.
 */
const TORCH_POWER = 250;

/** Effects of each active skill. */
export const SKILL_ACTIONS = {
  strike: [hitEnemies(2200, FRONT_TARGET)],
  ambush: [hitEnemies(2500, WEAKEST_TARGET)],
  sweep: [hitEnemies(900)],
  volley: [hitEnemies(1300, randomTargets(3))],
  stun: [hitEnemies(1600, FRONT_TARGET, 'stun')],
  silence: [hitEnemies(1100, randomTargets(3), 'silence')],
  freeze: [hitEnemies(1100, randomTargets(2), 'freeze')],
  burn: [hitEnemies(1300, randomTargets(2), 'burn')],
  poison: [hitEnemies(1200, randomTargets(2), 'poison')],
  sunder: [hitEnemies(800, undefined, 'sunder')],
  weaken: [hitEnemies(1200, randomTargets(3), 'weaken')],
  plunder: [hitEnemies(1200, randomTargets(3), 'dispel')],
  taunt: [hitEnemies(0, undefined, 'taunt'), { target: Target.Self, power: 0, buff: 'shield' }],
  heal: [helpAllies(undefined, 300)],
  nurse: [helpAllies('regeneration', 150)],
  cleanse: [helpAllies('cleanse', 250)],
  shield: [helpAllies('shield')],
  guard: [helpAllies('guard')],
  rage: [helpAllies('rage')],
  haste: [hitEnemies(1000, randomTargets(2)), helpAllies('haste')],
  focus: [hitEnemies(700), helpAllies('focus')],
  bless: [hitEnemies(700), helpAllies('immunity')],
  // The following effects are for bosses that fight alone.
  rinse: [hitEnemies(900), affectSelf('cleanse', 250)],
  prowl: [hitEnemies(2600, BACK_TARGETS)],
  tantrum: [hitEnemies(2400)],
  hail: [hitEnemies(1100, randomTargets(3), 'freeze')],
  bulwark: [hitEnemies(1200, FRONT_TARGET, 'stun'), affectSelf('rampart'), affectSelf('immunity')],
  // The following effects are for torches. They add no buffs, because torches throw so often that buffs would pile up.
  sparks: [hitEnemies(TORCH_POWER, randomTargets(2))],
  wildfire: [hitEnemies(TORCH_POWER)],
  dragonfire: [hitEnemies(TORCH_POWER * 0.6, randomTargets(3))],
  embers: [hitEnemies(TORCH_POWER * 0.4)],
} as const satisfies Record<string, readonly Effect[]>;
export type SkillAction = keyof typeof SKILL_ACTIONS;

const TARGET_TEXTS: Readonly<Record<Filter, (sideName: string, count: number) => string>> = {
  [Filter.Random]: (sideName, count) => `${count}名随机${sideName}`,
  [Filter.Front]: (sideName) => `最前方的${sideName}`,
  [Filter.LowestLife]: (sideName) => `生命最低的${sideName}`,
  [Filter.Back]: (sideName, count) => `最后方的${count}名${sideName}`,
};

function describeEffect({ target, power, pick, buff }: Effect): string {
  const sideName = target === Target.Enemy ? '敌人' : '队友';
  const targetText =
    target === Target.Self ? '自己' : pick ? TARGET_TEXTS[pick[0]](sideName, pick[1]) : `所有${sideName}`;
  const actionText =
    target === Target.Enemy
      ? `对${targetText}造成${power / 10}%攻击的伤害`
      : `为${targetText}恢复已损失生命的${power / 10}%`;
  if (!buff) return actionText;
  return power > 0 ? `${actionText}，并使其${describeBuff(buff)}` : `使${targetText}${describeBuff(buff)}`;
}

export const describeEffects = (effects: readonly Effect[]): string => effects.map(describeEffect).join('；');
