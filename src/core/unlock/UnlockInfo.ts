import type { UnlockCondition } from '#config/schema/forms';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';

export interface UnlockInfo {
  condition: UnlockCondition | undefined;
  /** The row that has the condition. */
  id: number;
  allow: boolean;
  /** Open since the player's present level. */
  isCurLevelUnlock: boolean;
  ext: {
    /** Why it is locked; empty when it is not. */
    tips: string;
    /** Levels that the condition names, else 0. */
    requestLevel: number;
    viplevel: number;
    /** The server time from which the server's age allows it, else 0. */
    openDt: number;
    lockType: Unlock;
    /** Nobody can enter now: it is locked, or it is outside its opening hours. */
    needOpen: boolean;
  };
}

/** An answer for something without a condition. */
export const openInfo = (id = 0): UnlockInfo => ({
  condition: undefined,
  id,
  allow: true,
  isCurLevelUnlock: false,
  ext: { tips: '', requestLevel: 0, viplevel: 0, openDt: 0, lockType: Unlock.Enable, needOpen: false },
});
