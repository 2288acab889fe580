import { EHurtTargetType_Battle_Enum as Filter, ETargetType_Battle_Enum as Target } from '#proxy/BattleProto';
import { type BuffName, buffWords } from './rows/buffs';

export interface Effect {
  target: Target;
  /** In thousandths of the attack, or of the life that an ally has lost. 0 for effects that only add a buff. */
  power: number;
  /** Which targets are picked, and how many; all without it. */
  pick?: readonly [filter: Filter, count: number];
  buff?: BuffName;
}

const hit = (power: number, pick?: Effect['pick'], buff?: BuffName): Effect => ({
  target: Target.Enemy,
  power,
  pick,
  buff,
});
const help = (buff?: BuffName, power = 0, pick?: Effect['pick']): Effect => ({
  target: Target.Ally,
  power,
  pick,
  buff,
});

const self = (buff: BuffName, power = 0): Effect => ({ target: Target.Self, power, buff });

const FRONT = [Filter.Front, 1] as const;
const WEAKEST = [Filter.LowestLife, 1] as const;
const BEHIND = [Filter.Back, 2] as const;
const some = (count: number) => [Filter.Random, count] as const;

/**
 * Power of a torch's throw, in thousandths of a tap. A torch throws once in the time of ten taps, and better torches
 * more often. So no torch deals more than a twentieth of the heroes' damage, even with strong taps.
 */
const FIRE = 250;

/** Effects of each active skill. */
export const SKILL_ACTIONS = {
  strike: [hit(2200, FRONT)],
  ambush: [hit(2500, WEAKEST)],
  sweep: [hit(900)],
  volley: [hit(1300, some(3))],
  stun: [hit(1600, FRONT, 'stun')],
  silence: [hit(1100, some(3), 'silence')],
  freeze: [hit(1100, some(2), 'freeze')],
  burn: [hit(1300, some(2), 'burn')],
  poison: [hit(1200, some(2), 'poison')],
  sunder: [hit(800, undefined, 'sunder')],
  weaken: [hit(1200, some(3), 'weaken')],
  plunder: [hit(1200, some(3), 'dispel')],
  taunt: [hit(0, undefined, 'taunt'), { target: Target.Self, power: 0, buff: 'shield' }],
  heal: [help(undefined, 300)],
  nurse: [help('regeneration', 150)],
  cleanse: [help('cleanse', 250)],
  shield: [help('shield')],
  guard: [help('guard')],
  rage: [help('rage')],
  haste: [hit(1000, some(2)), help('haste')],
  focus: [hit(700), help('focus')],
  bless: [hit(700), help('immunity')],
  // For bosses that fight alone.
  rinse: [hit(900), self('cleanse', 250)],
  prowl: [hit(2600, BEHIND)],
  tantrum: [hit(2400)],
  hail: [hit(1100, some(3), 'freeze')],
  bulwark: [hit(1200, FRONT, 'stun'), self('rampart'), self('immunity')],
  // For torches. They throw so often that buffs would pile up.
  sparks: [hit(FIRE, some(2))],
  wildfire: [hit(FIRE)],
  dragonfire: [hit(FIRE * 0.6, some(3))],
  embers: [hit(FIRE * 0.4)],
} as const satisfies Record<string, readonly Effect[]>;
export type SkillAction = keyof typeof SKILL_ACTIONS;

const PICKED: Readonly<Record<Filter, (who: string, count: number) => string>> = {
  [Filter.Random]: (who, count) => `${count}名随机${who}`,
  [Filter.Front]: (who) => `最前方的${who}`,
  [Filter.LowestLife]: (who) => `生命最低的${who}`,
  [Filter.Back]: (who, count) => `最后方的${count}名${who}`,
};

function sentence({ target, power, pick, buff }: Effect): string {
  const who = target === Target.Enemy ? '敌人' : '队友';
  const whom = target === Target.Self ? '自己' : pick ? PICKED[pick[0]](who, pick[1]) : `所有${who}`;
  const deed =
    target === Target.Enemy ? `对${whom}造成${power / 10}%攻击的伤害` : `为${whom}恢复已损失生命的${power / 10}%`;
  if (!buff) return deed;
  return power > 0 ? `${deed}，并使其${buffWords(buff)}` : `使${whom}${buffWords(buff)}`;
}

export const describe = (effects: readonly Effect[]): string => effects.map(sentence).join('；');
