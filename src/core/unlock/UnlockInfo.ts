import type { UnlockCondition } from '#config/schema/columnTypes';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';

export interface UnlockInfo {
  condition: UnlockCondition | undefined;
  /** Id of the table row that has the condition. */
  id: number;
  allow: boolean;
  /** Whether the player's last level-up met the condition. */
  isCurLevelUnlock: boolean;
  ext: {
    /** Text that explains why the feature is locked; empty if the feature is unlocked. */
    tips: string;
    /** Player level that the condition requires, or 0. */
    requestLevel: number;
    viplevel: number;
    /** Epoch seconds at which the server is old enough for the condition, or 0 if the server's age doesn't matter. */
    openDt: number;
    lockType: Unlock;
    /** Whether the player can't enter now, because the module is locked or outside its opening hours. */
    needOpen: boolean;
  };
}

/** Creates the info for something that is always unlocked, because it has no condition. */
export const createUnlockInfo = (id = 0): UnlockInfo => ({
  condition: undefined,
  id,
  allow: true,
  isCurLevelUnlock: false,
  ext: { tips: '', requestLevel: 0, viplevel: 0, openDt: 0, lockType: Unlock.Enable, needOpen: false },
});
