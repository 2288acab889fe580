import { BaseItem } from '#component/item/BaseItem';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalRebornPanelItem: MagicalRebornPanelItem;
  }
}

/** Something that a reset gives back. */
@RefClass
export class MagicalRebornPanelItem extends BaseItem {}
