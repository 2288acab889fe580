import { EBuffType_Battle_Enum as Buff, EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { BattlePathUtils } from '../effects/BattlePathUtils';

/** Style of a number or word over a unit. */
export interface MessageStyle {
  size: number;
  color: number;
  outline: number;
  outlineColor: number;
  /** Path of a picture before the text. */
  icon?: string;
  /** A word above the text. */
  word?: string;
  wordColor?: number;
  /** Whether the message is above the unit's head instead of beside its body. */
  isAboveHead?: boolean;
}

const iconPath = (name: string): string => BattlePathUtils.getUIPath(`msg_icon/pz_img_${name}`);

const HIT_STYLE = { size: 34, color: 0xffffff, outline: 4.5, outlineColor: 0x8e1b12 };
const EVADED_STYLE = { size: 30, color: 0xdcecff, outline: 4.5, outlineColor: 0x2a4689 };
const BURNING_STYLE = { ...HIT_STYLE, size: 30, color: 0xffb84a, icon: iconPath('zhuoshao') };
const POISONED_STYLE = { ...HIT_STYLE, size: 30, color: 0xe2a8ff, outlineColor: 0x4a2089, icon: iconPath('zhongdu') };
const BLEEDING_STYLE = { ...HIT_STYLE, size: 30, color: 0xff9c8a, icon: iconPath('liuxue') };

/** Style for critical hits of a boss on the player's heroes. */
export const BOSS_CRIT_STYLE: MessageStyle = {
  size: 84,
  color: 0xff4a2e,
  outline: 8,
  outlineColor: 0xfff6dc,
  word: '暴击',
  wordColor: 0xc4301f,
  isAboveHead: true,
};

/** Key in `STATUS_STYLES` for hits without a special status. */
export const PLAIN_HIT = 1000;
/** Key in `STATUS_STYLES` for all healing. */
export const ANY_HEALING = 1001;

export const STATUS_STYLES = {
  [Status.Crit]: {
    size: 54,
    color: 0xffe14a,
    outline: 6.5,
    outlineColor: 0x8e1b12,
    icon: iconPath('baoji'),
    word: '暴击',
    wordColor: 0xffd9a6,
    isAboveHead: true,
  },
  [Status.Miss]: { ...EVADED_STYLE, word: '闪避' },
  [Status.Parry]: { ...HIT_STYLE, color: 0xdcecff, word: '格挡' },
  [Status.FreeControl]: { ...EVADED_STYLE, word: '抵抗' },
  [PLAIN_HIT]: HIT_STYLE,
  [ANY_HEALING]: { size: 32, color: 0xc8ff7a, outline: 4.5, outlineColor: 0x1f5a23, icon: iconPath('jiaxue') },
} satisfies Record<number, MessageStyle>;

export const BUFF_STYLES: { readonly [type in Buff]?: MessageStyle } = {
  [Buff.Firing]: BURNING_STYLE,
  [Buff.FiringPlus]: BURNING_STYLE,
  [Buff.Posioned]: POISONED_STYLE,
  [Buff.SnakePosioned]: POISONED_STYLE,
  [Buff.SockBlood]: BLEEDING_STYLE,
  [Buff.SockBlood2]: BLEEDING_STYLE,
  [Buff.SockBlood3]: BLEEDING_STYLE,
  [Buff.SockBlood4]: BLEEDING_STYLE,
  [Buff.Shield]: { ...HIT_STYLE, size: 28, color: 0x9fe4ff, outlineColor: 0x174a85 },
};

/** Styles for the names of buffs, by the thousands digit of the buff's type: special, positive and negative buffs. */
export const BUFF_NAME_STYLES: readonly MessageStyle[] = [
  { size: 28, color: 0xfff2a6, outline: 4.5, outlineColor: 0x8a3d0c },
  { size: 28, color: 0xc8ff7a, outline: 4.5, outlineColor: 0x1f5a23 },
  { size: 28, color: 0xe2a8ff, outline: 4.5, outlineColor: 0x4a2089 },
];
