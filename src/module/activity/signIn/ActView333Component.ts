/*
 * Turns one day of the recruits' sign-in into the values bound to its piece of the pile. The
 * status decides the opacity, the highlight and the claimed mark, and the day number picks the
 * picture.
 */
import type { BaseItem } from '#component/item/BaseItem';
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { SignInDay } from './signInDays';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView333Component: ActView333Component;
  }
}

/** Opacity of days that haven't begun. */
const FUTURE_OPACITY = 130;

/** A day of the recruits' sign-in, shown as a piece of the pile. */
@RefClass
export class ActView333Component extends ListItemRenderComponent<SignInDay> {
  baseitem: BaseItem | null = null;

  img_bg(): BoundValues {
    const { day, status } = this.data;
    const opacity = status === REWARD_STATUS.UNAVAILABLE ? FUTURE_OPACITY : 255;
    // Five pictures, numbered 2 to 6, take turns: day 1 uses 2, day 5 uses 6 and day 6 starts over
    // with 2.
    return { source: `activity/ui/333/bundle${2 + ((day - 1) % 5)}`, opacity };
  }

  img_chose(): BoundValues {
    return { active: this.data.status === REWARD_STATUS.AVAILABLE };
  }

  item(): BoundValues {
    // Only the first reward is shown; a day without one passes null.
    return { data: this.data.rewards[0]?.entity ?? null };
  }

  lb_day(): BoundValues {
    return { string: `第${this.data.day}天` };
  }

  img_got(): BoundValues {
    return { active: this.data.status === REWARD_STATUS.RECEIVED };
  }
}
