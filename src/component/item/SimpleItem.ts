/*
 * Draws an entity's icon and count whenever `data` is set. The icon comes from the loader found
 * for the entry, and is empty if there is none, while the count is read from the entry itself.
 */
import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import { BaseItemRenderComponent } from './BaseItemRenderComponent';
import { type ItemLoader, itemLoaderOf } from './entities';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SimpleItem: SimpleItem;
  }
}

/** An entity shown only as its icon and count, for example as a cost. */
@RefClass
export class SimpleItem extends BaseItemRenderComponent<ItemLoader | EntityRecord | null> {
  icon: GameSprite | null = null;
  num: Label | null = null;

  override dataChanged(): void {
    this.icon?.replace(itemLoaderOf(this.data)?.icon ?? '');
    // Only a missing entry or count empties the text; 0 is formatted like other numbers.
    if (this.num)
      this.num.string = this.data?.num === undefined ? '' : NumberFormatUtils.formatNumStyle1(this.data.num);
  }
}
