import { BaseItem } from '#component/item/BaseItem';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ShellItem: ShellItem;
  }
}

/** A prize in a shell. The colour of the shell shows the quality of the prize. */
@RefClass
export class ShellItem extends BaseItem {
  override decorateFrame(): void {
    this.frame?.replace(this.loader ? `activity/ui/22/shell${this.loader.color}` : '');
  }
}
