/*
 * Turns the data of one festival day into the values bound to the parts of its parcel: texts,
 * picture, rewards and visibility. It keeps no state of its own, so the look follows from the
 * status and from whether the day has begun.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import './ActView336RewardComp';
import type { DayReward } from './ActView336RewardComp';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView10336RewardItemComp: ActView10336RewardItemComp;
  }
}

export interface ParcelDay {
  readonly day: number;
  /** Date as the player sees it, such as 11月11日. */
  readonly date: string;
  readonly status: REWARD_STATUS;
  /**
   * Kept apart from the status, so that a day that has begun but can't be claimed yet differs from
   * a future one.
   */
  readonly hasBegun: boolean;
  readonly rewards: readonly DayReward[];
}

/** A day of the festival, shown as a parcel on the belt. */
@RefClass
export class ActView10336RewardItemComp extends ListItemRenderComponent<ParcelDay> {
  daynum(): BoundValues {
    return { string: `第${this.data.day}天` };
  }

  day_lb(): BoundValues {
    return { string: this.data.date };
  }

  otherState(): BoundValues {
    const { status, hasBegun } = this.data;
    // A claimed day is labelled first; a day that has begun but isn't claimed gets an empty text.
    return { string: status === REWARD_STATUS.RECEIVED ? '已领取' : hasBegun ? '' : '未开始' };
  }

  parcel(): BoundValues {
    return { source: `activity/ui/10336/${this.data.status === REWARD_STATUS.RECEIVED ? 'opened' : 'parcel'}` };
  }

  rewardList(): BoundValues {
    return { dataProvider: this.data.rewards };
  }

  blockNode(): BoundValues {
    return { active: !this.data.hasBegun };
  }

  canProxy(): BoundValues {
    return { active: this.data.status === REWARD_STATUS.AVAILABLE };
  }
}
