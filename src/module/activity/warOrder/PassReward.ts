import { RefClass } from '#engine/base/ClassUtils';
import { type SelectFilterEntry, SelectFilterItemDataComponent } from '../../bag/SelectFilterItemDataComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PassReward: PassReward;
  }
}

export interface PassRewardEntry extends SelectFilterEntry {
  /** Whether the reward can be claimed now. */
  readonly isDue: boolean;
  readonly isTaken: boolean;
  /** Whether the reward's lock bursts now. */
  readonly isFreed: boolean;
}

/** A reward of a pass level: claimable, claimed or locked. */
@RefClass
export class PassReward extends SelectFilterItemDataComponent<PassRewardEntry> {
  effect() {
    return { active: this.data.isDue && !this.data.isFreed };
  }

  setBlack() {
    return { enabled: this.data.isTaken };
  }

  burst() {
    const { isFreed } = this.data;
    return { active: isFreed, animation: isFreed ? 'ui_jiesuo' : '' };
  }
}
