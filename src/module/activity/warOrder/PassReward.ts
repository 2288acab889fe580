import { RefClass } from '#engine/base/ClassUtils';
import { type SelectFilterEntry, SelectFilterItemDataComponent } from '../../bag/SelectFilterItemDataComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PassReward: PassReward;
  }
}

export interface PassRewardEntry extends SelectFilterEntry {
  /** Whether the reward can be claimed now. */
  readonly isClaimable: boolean;
  readonly isClaimed: boolean;
  /** Whether the reward's lock bursts now. */
  readonly isUnlocking: boolean;
}

/** A reward of a pass level: claimable, claimed or locked. */
@RefClass
export class PassReward extends SelectFilterItemDataComponent<PassRewardEntry> {
  effect() {
    return { active: this.data.isClaimable && !this.data.isUnlocking };
  }

  setBlack() {
    return { enabled: this.data.isClaimed };
  }

  burst() {
    const { isUnlocking } = this.data;
    return { active: isUnlocking, animation: isUnlocking ? 'ui_jiesuo' : '' };
  }
}
