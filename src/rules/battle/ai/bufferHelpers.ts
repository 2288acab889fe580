import { EAttrType_Battle_Enum as Attr, EBuffType_Battle_Enum as Buff } from '#proxy/BattleProto';
import { BattleAIEntityStatusFlag as Flag } from '../BattleClientDef';
import { type BattleAIBuffData, isHarmful } from './BattleAIBuffData';
import type { BattleAIEntity } from './BattleAIEntity';
import { roundUp } from './blows';

/** What buffs of one type do. */
export interface BufferHelper {
  /** What the unit can't do meanwhile. */
  readonly status?: Flag;
  /** It ends buffs instead of lasting: those that it names. */
  readonly ends?: (type: Buff) => boolean;
  onAdd?(unit: BattleAIEntity, buff: BattleAIBuffData, source: BattleAIEntity): void;
  /** Gives what it changes of the unit's life. */
  onRoundEnd?(unit: BattleAIEntity, buff: BattleAIBuffData): number;
  onRemove?(unit: BattleAIEntity, buff: BattleAIBuffData): void;
}

/** The share that a buff's row names, in ten-thousandths. */
const shareOf = ({ attrs }: BattleAIBuffData): number => attrs[0]?.[1] ?? 0;

/** Takes life each round: a share of the attacker's attack, as it was then. Only fire can be held off by a shield. */
const wound = (harm: (unit: BattleAIEntity, amount: number) => number): BufferHelper => ({
  onAdd: (_unit, buff, source) => {
    buff.value = roundUp((source.getAttr(Attr.Atk) * shareOf(buff)) / 10_000);
  },
  onRoundEnd: (unit, buff) => -harm(unit, buff.value),
});

/** Raises or lowers attributes. */
const change = (sign: 1 | -1): BufferHelper => ({
  onAdd: (unit, buff) => unit.attrs.add(buff.attrs, sign),
  onRemove: (unit, buff) => unit.attrs.add(buff.attrs, sign === 1 ? -1 : 1),
});

const HELPERS: { readonly [type in Buff]?: BufferHelper } = {
  [Buff.Benumb]: { status: Flag.DIZZINESS },
  [Buff.Silence]: { status: Flag.SILENCE },
  [Buff.Frozen]: { status: Flag.FROZEN },
  [Buff.Firing]: wound((unit, amount) => unit.harm(amount)),
  [Buff.Posioned]: wound((unit, amount) => unit.hurt(amount)),
  /** Gives back a share of the whole life each round. */
  [Buff.BloodResume]: {
    onRoundEnd: (unit, buff) => unit.cure(roundUp((unit.lifeMax * shareOf(buff)) / 10_000)),
  },
  /** Takes blows instead of the life, as much as a share of the whole life. */
  [Buff.Shield]: {
    onAdd(unit, buff) {
      buff.value = roundUp((unit.lifeMax * shareOf(buff)) / 10_000);
      unit.shield += buff.value;
    },
    onRemove(unit, buff) {
      unit.shield -= buff.value;
    },
  },
  // Whoever chooses targets looks for it.
  [Buff.Taunt]: {},
  // Whoever adds buffs looks for it.
  [Buff.Immune]: {},
  [Buff.Disperse]: { ends: (type) => !isHarmful(type) },
  [Buff.DebuffsDisperse]: { ends: isHarmful },
};

const GAIN = change(1);
const LOSS = change(-1);

export function getBufferHelper(type: Buff): BufferHelper | undefined {
  if (type > 2000) return LOSS;
  return type > 1000 ? GAIN : HELPERS[type];
}
