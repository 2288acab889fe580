import { BaseItem } from '#component/item/BaseItem';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/Parts' {
  interface Parts {
    MagicalRebornPanelItem: MagicalRebornPanelItem;
  }
}

/** Something that a reset gives back. */
@RefClass
export class MagicalRebornPanelItem extends BaseItem {}
