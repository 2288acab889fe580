import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import type { MODULE_Common_Enum } from '#proxy/CommonProto';

/** Entry of a challenge mode in the list of modes. */
export interface EntranceEntry {
  readonly moduleId: MODULE_Common_Enum;
  readonly playName: string;
  readonly bg: string;
  /** Type of the mode's red dot. */
  readonly noticeType: number;
  /** Types of the mode's fights. */
  readonly battleType: readonly EBattleType_Battle_Enum[];
  /** Width of the mode's card: 1 for a whole row, 2 for half a row. */
  readonly priority: 1 | 2;
  /** Name of the mode's screen, or the module to jump to. */
  readonly target: string | MODULE_Common_Enum;
  readonly getOpenInfo: () => OpenInfo;
  readonly clickFun: () => void;
  /** Whether the host has blocked the mode. */
  readonly isBlock: () => boolean;
}

/** Current state of a challenge mode. */
export interface OpenInfo {
  /** Whether the mode can be played now. */
  readonly isOpen: boolean;
  /** Whether the player can enter the mode's screen although the mode is closed. */
  readonly isForceOpen?: boolean;
  readonly tip1: string;
  readonly tip1Color: number;
  readonly tip2?: string;
  readonly tip2Color?: number;
  /** Seconds of a countdown that replaces the first tip; 0 for none. */
  readonly nextStageDt?: number;
  /** Text in front of the countdown. */
  readonly nextStageDtPR?: string;
}
