/*
 * Turns a prize and its share into the two texts of a row, without any state of its own.
 */
import { itemLoaderOf } from '#component/item/entities';
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { percentOf } from './preview';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GashaponShardItem: GashaponShardItem;
  }
}

/** Row for a prize that isn't a hero. */
@RefClass
export class GashaponShardItem extends ListItemRenderComponent<{ entity: EntityRecord; share: number }> {
  lb_prize(): BoundValues {
    const { entity } = this.data;
    // The name comes from the loader and the amount from the entity: a prize named X with `num` 5
    // reads X×5.
    return { string: `${itemLoaderOf(entity)?.name}×${entity.num}` };
  }

  lb_share(): BoundValues {
    return { string: percentOf(this.data.share) };
  }
}
