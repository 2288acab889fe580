/*
 * Renders one reward inside a day of the first recharge. `ActView345Comp` decides on the animation
 * and the gray state, and this component only passes them on to the item, the gray effect and the
 * spine.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GrayEffect } from '#extension/effect/GrayEffect';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView345RewardComp: ActView345RewardComp;
  }
}

export interface FirstReward {
  readonly vo: EntityRecord;
  /** Animation around the reward; empty for none. */
  readonly effect: string;
  readonly setGrey: boolean;
}

/** A reward that the first recharge gives on one of its three days. */
@RefClass
export class ActView345RewardComp extends BaseItemRenderComponent<FirstReward> {
  reward_item: BaseItem | null = null;
  ready: GameSpine | null = null;
  /**
   * Sits on the node of `reward_item`, so it grays the item but not the animation around it.
   */
  grey: GrayEffect | null = null;

  override dataChanged(): void {
    const { vo, effect, setGrey } = this.data;
    if (this.reward_item) this.reward_item.data = vo;
    if (this.grey) this.grey.enabled = setGrey;
    // Must stay after the item and the gray effect, which are updated even without an animation.
    if (!this.ready) return;
    // Also hides the animation when a reused cell gets a reward without one.
    this.ready.node.active = effect !== '';
    if (effect) this.ready.play(effect, true);
  }
}
