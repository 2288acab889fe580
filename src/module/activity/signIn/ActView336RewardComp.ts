/*
 * Renders one reward of a day as an item cell with a claimed mark and a glow. The data carries the
 * status and a claim callback, so the cell needs to know neither the day nor the activity.
 * dataChanged draws the status, and onTouch reads the same data again to choose between claiming
 * and passing the touch to the item.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GrayEffect } from '#extension/effect/GrayEffect';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView336RewardComp: ActView336RewardComp;
  }
}

export interface DayReward {
  readonly entity: EntityRecord;
  readonly status: REWARD_STATUS;
  /** Claims the reward of the day. */
  readonly claim: () => void;
}

/** A reward of a festival day. */
@RefClass
export class ActView336RewardComp extends BaseItemRenderComponent<DayReward> {
  baseItem: BaseItem | null = null;
  spine: GameSpine | null = null;
  getNode_1: Node | null = null;
  GrayEffect_1: GrayEffect | null = null;

  override onLoad(): void {
    this.touchEnable = true;
  }

  /**
   * Sets every mark in both directions, on and off, so a cell that gets new data keeps nothing
   * from the previous status.
   */
  override dataChanged(): void {
    const { entity, status } = this.data;
    const isClaimable = status === REWARD_STATUS.AVAILABLE;
    if (this.baseItem) this.baseItem.data = entity;
    if (this.getNode_1) this.getNode_1.active = status === REWARD_STATUS.RECEIVED;
    if (this.GrayEffect_1) this.GrayEffect_1.enabled = status === REWARD_STATUS.RECEIVED;
    // Only spine steps belong below this return, since they are skipped in a cell without a spine.
    if (!this.spine) return;
    this.spine.node.active = isClaimable;
    if (isClaimable) this.spine.play('ui_wupinkuang', true);
  }

  /** Claims the reward, or shows its details if it can't be claimed now. */
  override onTouch(): void {
    if (this.data.status === REWARD_STATUS.AVAILABLE) this.data.claim();
    else this.baseItem?.onTouch();
  }
}
