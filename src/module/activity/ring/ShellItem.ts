import { BaseItem } from '#component/item/BaseItem';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ShellItem: ShellItem;
  }
}

/** A prize in a shell, which has the colour of its quality. */
@RefClass
export class ShellItem extends BaseItem {
  override decorateFrame(): void {
    this.frame?.replace(this.loader ? `activity/ui/22/shell${this.loader.color}` : '');
  }
}
