import type { BoundValues } from '#component/list/binding';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { timesCosts } from '../../common/timesCosts';
import { ActView123Comp } from './ActView123Comp';

declare module '#engine/layout/Parts' {
  interface Parts {
    ActView303Component: ActView303Component;
  }
}

/** A level beside the red carpet. */
@RefClass
export class ActView303Component extends ActView123Comp {
  override img_bg(): BoundValues {
    return { source: `activity/ui/303/plain${this.isReached ? 1 : 2}` };
  }

  override rich(): BoundValues {
    return { active: this.data.hasPaidSide };
  }

  rope(): BoundValues {
    return { active: this.data.hasPaidSide && !this.data.ext.isPurchase };
  }

  roller(): BoundValues {
    return { active: this.data.isNext };
  }

  baseitem(): BoundValues {
    return { data: timesCosts(this.data.ext.rewards, 1)[0] ?? null };
  }

  setBlack(): BoundValues {
    return { enabled: this.data.ext.status === REWARD_STATUS.RECEIVED };
  }

  img_receive(): BoundValues {
    return { active: this.data.ext.status === REWARD_STATUS.RECEIVED };
  }

  sp_get(): BoundValues {
    return { active: this.data.ext.status === REWARD_STATUS.AVAILABLE };
  }

  gp_rewards(): BoundValues {
    return this.gp_rewards_buy();
  }
}
