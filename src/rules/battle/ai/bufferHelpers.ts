import { EAttrType_Battle_Enum as Attr, EBuffType_Battle_Enum as Buff } from '#proxy/BattleProto';
import { BattleAIEntityStatusFlag as Flag } from '../BattleClientDef';
import { type BattleAIBuffData, isHarmful } from './BattleAIBuffData';
import type { BattleAIEntity } from './BattleAIEntity';
import { roundUp } from './damage';

/** Behaviour of a type of buff. */
export interface BufferHelper {
  /** Status flag of the unit while the buff lasts. */
  readonly status?: Flag;
  /**
   * Whether adding this buff removes a buff of the given type. Buffs that remove others end at once; all other buffs
   * don't have this function.
   */
  readonly removes?: (type: Buff) => boolean;
  onAdd?(unit: BattleAIEntity, buff: BattleAIBuffData, source: BattleAIEntity): void;
  /** Applies the buff at the end of a round. Returns the change of the unit's life, which is negative for damage. */
  onRoundEnd?(unit: BattleAIEntity, buff: BattleAIBuffData): number;
  onRemove?(unit: BattleAIEntity, buff: BattleAIBuffData): void;
}

/** Returns the ratio in a buff's table row, in ten-thousandths. */
const ratioOf = ({ attrs }: BattleAIBuffData): number => attrs[0]?.[1] ?? 0;

/**
 * Creates the behaviour of a buff that takes life each round. The amount depends on the attacker's attack at the time
 * when the buff is added. Shields absorb damage from fire, but not from poison.
 */
const damageOverTime = (dealDamage: (unit: BattleAIEntity, amount: number) => number): BufferHelper => ({
  onAdd: (_unit, buff, source) => {
    buff.value = roundUp((source.getAttr(Attr.Atk) * ratioOf(buff)) / 10_000);
  },
  onRoundEnd: (unit, buff) => -dealDamage(unit, buff.value),
});

/** Raises or lowers attributes. */
const attributeChange = (sign: 1 | -1): BufferHelper => ({
  onAdd: (unit, buff) => unit.attrs.add(buff.attrs, sign),
  onRemove: (unit, buff) => unit.attrs.add(buff.attrs, sign === 1 ? -1 : 1),
});

const HELPERS: { readonly [type in Buff]?: BufferHelper } = {
  [Buff.Benumb]: { status: Flag.DIZZINESS },
  [Buff.Silence]: { status: Flag.SILENCE },
  [Buff.Frozen]: { status: Flag.FROZEN },
  [Buff.Firing]: damageOverTime((unit, amount) => unit.applyDamage(amount)),
  [Buff.Posioned]: damageOverTime((unit, amount) => unit.loseLife(amount)),
  /** Restores a part of the maximum life each round. */
  [Buff.BloodResume]: {
    onRoundEnd: (unit, buff) => unit.heal(roundUp((unit.lifeMax * ratioOf(buff)) / 10_000)),
  },
  /** Absorbs damage, up to a part of the maximum life. */
  [Buff.Shield]: {
    onAdd(unit, buff) {
      buff.value = roundUp((unit.lifeMax * ratioOf(buff)) / 10_000);
      unit.shield += buff.value;
    },
    onRemove(unit, buff) {
      unit.shield -= buff.value;
    },
  },
  // `chooseTargets` checks for this buff.
  [Buff.Taunt]: {},
  // `executeBuffList` checks for this buff.
  [Buff.Immune]: {},
  [Buff.Disperse]: { removes: (type) => !isHarmful(type) },
  [Buff.DebuffsDisperse]: { removes: isHarmful },
};

const ATTRIBUTE_INCREASE = attributeChange(1);
const ATTRIBUTE_DECREASE = attributeChange(-1);

export function getBufferHelper(type: Buff): BufferHelper | undefined {
  if (type > 2000) return ATTRIBUTE_DECREASE;
  return type > 1000 ? ATTRIBUTE_INCREASE : HELPERS[type];
}
