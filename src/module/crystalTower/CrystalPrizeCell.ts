/*
 * Fills a cell with one prize and its chance, through methods that return the values for the node
 * of the same name.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { CrystalPrize } from './CrystalTowerListItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CrystalPrizeCell: CrystalPrizeCell;
  }
}

/** A possible content of a crystal, with its probability. */
@RefClass
export class CrystalPrizeCell extends ListItemRenderComponent<CrystalPrize> {
  base_item(): BoundValues {
    return { data: this.data.entity };
  }

  /**
   * Rounds to one decimal and drops a trailing zero: 0.125 becomes 12.5%, and 0.2 becomes 20%
   * instead of 20.0%.
   */
  chance(): BoundValues {
    return { string: `${Number((100 * this.data.chance).toFixed(1))}%` };
  }
}
