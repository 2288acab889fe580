/*
 * Draws one reward of a nightmare: dataChanged passes the entity to the item cell and shows a mark
 * on rewards that are only paid with some probability. Both are set on every call, so a cell that
 * gets other data keeps nothing of the previous reward.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DailyFortressRewardComp: DailyFortressRewardComp;
  }
}

export interface DailyFortressRewardCompVo {
  readonly entity: EntityRecord;
  /** Whether the reward is only paid with some probability. */
  readonly isChance: boolean;
}

/** One reward of a nightmare. */
@RefClass
export class DailyFortressRewardComp extends BaseItemRenderComponent<DailyFortressRewardCompVo> {
  base_item: BaseItem | null = null;
  probability_img: Node | null = null;

  override dataChanged(): void {
    this.base_item!.data = this.data.entity;
    this.probability_img!.active = this.data.isChance;
  }
}
