import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { PassRewardEntry } from './PassReward';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView123Comp: ActView123Comp;
  }
}

/** A level of a pass. `ext` holds the free rewards, `status` and `rewards` describe the paid ones. */
export interface PassRow {
  readonly id: number;
  readonly status: REWARD_STATUS;
  readonly rewards: readonly EntityTriple[];
  readonly ext: {
    readonly status: REWARD_STATUS;
    readonly rewards: readonly EntityTriple[];
    readonly isPurchase: boolean;
  };
  /** Whether this is the next level to reach. */
  readonly isNext: boolean;
  /**
   * Whether the paid rewards are shown. Where payments are disabled, only players who have bought the pass see them.
   */
  readonly hasPaidSide: boolean;
  /** Whether the locks of the paid rewards burst now. */
  readonly isUnlocking?: boolean;
  claim(): void;
}

const CLAIMED_PICTURE = ResPathUtils.getCommonTexturePath('btn/common_btn_gou');
const LOCK_PICTURE = 'activity/ui/94/ui/viptq_img_suo';

/** List row of a pass level: free rewards on the left, paid ones on the right. */
@RefClass
export class ActView123Comp extends ListItemRenderComponent<PassRow> {
  img_bg(): BoundValues {
    return { source: `activity/ui/5/tgzl_img_lbk${this.isReached ? 1 : 2}` };
  }

  rich(): BoundValues {
    return { source: `activity/ui/123/rich${this.isReached ? 1 : 2}`, active: this.data.hasPaidSide };
  }

  digger(): BoundValues {
    return { active: this.data.isNext };
  }

  lb_id(): BoundValues {
    return { string: this.data.isNext ? '' : `${this.data.id}` };
  }

  gp_rewards_free(): BoundValues {
    const { status, rewards } = this.data.ext;
    return { dataProvider: this.rewardEntries(rewards, status) };
  }

  gp_rewards_buy(): BoundValues {
    const { hasPaidSide, status, rewards, ext, isUnlocking } = this.data;
    return {
      dataProvider: hasPaidSide
        ? this.rewardEntries(rewards, status, ext.isPurchase ? '' : LOCK_PICTURE, isUnlocking)
        : [],
    };
  }

  btn_get(): BoundValues {
    const { status, ext } = this.data;
    return { active: [status, ext.status].includes(REWARD_STATUS.AVAILABLE) };
  }

  take(): void {
    this.data.claim();
  }

  protected get isReached(): boolean {
    const { AVAILABLE, RECEIVED } = REWARD_STATUS;
    return [AVAILABLE, RECEIVED].includes(this.data.ext.status);
  }

  private rewardEntries(
    rewards: readonly EntityTriple[],
    status: REWARD_STATUS,
    otherPicture = '',
    isUnlocking = false,
  ): PassRewardEntry[] {
    const isClaimed = status === REWARD_STATUS.RECEIVED;
    const choseSource = isClaimed ? CLAIMED_PICTURE : otherPicture;
    return rewards.map((reward) => ({
      vo: toRecord(reward),
      choseSource,
      chosen: choseSource !== '',
      isClaimed,
      isUnlocking,
      isClaimable: status === REWARD_STATUS.AVAILABLE,
    }));
  }
}
