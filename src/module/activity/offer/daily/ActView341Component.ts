/*
 * Renders one day of the gift row. The names of its methods match the nodes of the cell in the
 * layout, and each method returns properties for its node, derived from the `GiftDay` that
 * `ActView341` builds.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';

/**
 * Makes the class name a known component type, so the layout can refer to it by string.
 */
declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView341Component: ActView341Component;
  }
}

export interface GiftDay {
  /**
   * Counts from 1.
   */
  readonly day: number;
  readonly state: REWARD_STATUS;
  readonly isChosen: boolean;
}

const STATUS_TEXTS: Partial<Record<REWARD_STATUS, string>> = {
  [REWARD_STATUS.AVAILABLE]: '可购买',
  [REWARD_STATUS.FADE_AVAILABLE]: '未解锁',
  [REWARD_STATUS.UNAVAILABLE]: '未开启',
  [REWARD_STATUS.RECEIVED]: '已购买',
};

/** A day in the row of daily gifts. */
@RefClass
export class ActView341Component extends ListItemRenderComponent<GiftDay> {
  selectImg() {
    return { active: this.data.isChosen };
  }

  giftIcon() {
    // Dims the icon of a bought gift to 110 of 255, below its check mark.
    return { opacity: this.data.state === REWARD_STATUS.RECEIVED ? 110 : 255 };
  }

  giftEffect() {
    return { active: this.data.state === REWARD_STATUS.AVAILABLE };
  }

  getImg() {
    return { active: this.data.state === REWARD_STATUS.RECEIVED };
  }

  dayTxt() {
    return { string: `第${this.data.day}日` };
  }

  tipsTxt() {
    return { string: STATUS_TEXTS[this.data.state] ?? '' };
  }
}
