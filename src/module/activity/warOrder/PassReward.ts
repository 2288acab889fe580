import { RefClass } from '#engine/base/ClassUtils';
import { type SelectFilterEntry, SelectFilterItemDataComponent } from '../../bag/SelectFilterItemDataComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PassReward: PassReward;
  }
}

export interface PassRewardEntry extends SelectFilterEntry {
  /** It can be taken now. */
  readonly isDue: boolean;
  readonly isTaken: boolean;
  /** Its lock bursts now. */
  readonly isFreed: boolean;
}

/** Something that a level of a pass holds: ready, taken, or behind a lock. */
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
