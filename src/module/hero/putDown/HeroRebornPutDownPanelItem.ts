/*
 * Shows one returned reward by handing its itemData to the item cell that the layout binds to
 * `base_item`.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroRebornPutDownPanelItem: HeroRebornPutDownPanelItem;
  }
}

export interface ReturnedReward {
  readonly itemData: EntityRecord;
}

/** One of the items that a reset gives back. */
@RefClass
export class HeroRebornPutDownPanelItem extends BaseItemRenderComponent<ReturnedReward> {
  base_item: BaseItem | null = null;

  /**
   * Does nothing while no cell is bound. If there is no reward, the cell gets null.
   */
  override dataChanged(): void {
    if (this.base_item) this.base_item.data = this.data?.itemData ?? null;
  }
}
