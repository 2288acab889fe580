import type { BoundValues } from '#component/list/binding';
import { toRecord } from '#config/schema/entities';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { type Tween, tween } from '#engine/tween/Tween';
import { ActView123Comp, type PassRow } from './ActView123Comp';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView303Component: ActView303Component;
  }
}

/** List row of a level of the honor pass, beside the red carpet. */
@RefClass
export class ActView303Component extends ActView123Comp {
  /** Data of the previous update, used to detect when this level becomes the next one to reach. */
  private previousData: Partial<PassRow> = {};
  private unrollTween: Tween | undefined;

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
    return { data: this.data.ext.rewards.map(toRecord)[0] ?? null };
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

  /** Unrolls the carpet when this level becomes the next one to reach. */
  override onUpdateComponentDone(): void {
    const { id, isNext } = this.data;
    const roller = this.node.find('roller')!;
    if (!this.unrollTween?.isRunning) roller.y = 0;
    if (isNext && this.previousData.id === id && !this.previousData.isNext) {
      roller.y = this.node.height;
      this.unrollTween = tween(roller).to(0.6, { y: 0 }, { easing: 'outQuad' }).ownedBy(this).start();
    }
    this.previousData = this.data;
  }
}
