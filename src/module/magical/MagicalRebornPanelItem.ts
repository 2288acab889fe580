/*
 * Gives the rows with returned items a component name of their own; their behaviour comes entirely
 * from BaseItem.
 */
import { BaseItem } from '#component/item/BaseItem';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalRebornPanelItem: MagicalRebornPanelItem;
  }
}

/** Item that a reset returns. */
@RefClass
export class MagicalRebornPanelItem extends BaseItem {}
