import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import type { MODULE_Common_Enum } from '#proxy/CommonProto';

/** A challenge mode, as the list of entrances shows it. */
export interface EntranceEntry {
  readonly moduleId: MODULE_Common_Enum;
  readonly playName: string;
  readonly bg: string;
  /** Its red dot. */
  readonly noticeType: number;
  /** The fights that the mode runs. */
  readonly battleType: readonly EBattleType_Battle_Enum[];
  /** 1 has a whole row to itself, 2 half of one. */
  readonly priority: 1 | 2;
  /** The name of the mode's screen, or the module whose jump leads there. */
  readonly target: string | MODULE_Common_Enum;
  readonly getOpenInfo: () => OpenInfo;
  readonly clickFun: () => void;
  /** Whether the host doesn't want the mode. */
  readonly isBlock: () => boolean;
}

/** How a mode stands at this moment. */
export interface OpenInfo {
  /** It can be played now. */
  readonly isOpen: boolean;
  /** Its screen can be entered all the same. */
  readonly isForceOpen?: boolean;
  readonly tip1: string;
  readonly tip1Color: number;
  readonly tip2?: string;
  readonly tip2Color?: number;
  /** Above 0, the first tip is a countdown of so many seconds. */
  readonly nextStageDt?: number;
  /** Stands before the countdown. */
  readonly nextStageDtPR?: string;
}
