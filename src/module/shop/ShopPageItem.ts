import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import type { ShopEntry } from './ShopUIItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ShopPageItem: ShopPageItem;
  }
}

export interface ShopPage {
  readonly list_items: readonly ShopEntry[];
}

@RefClass
export class ShopPageItem extends BaseItemRenderComponent<ShopPage> {
  list_item: ListView | null = null;

  override dataChanged(): void {
    if (this.list_item) this.list_item.dataProvider = [...this.data.list_items];
  }
}
