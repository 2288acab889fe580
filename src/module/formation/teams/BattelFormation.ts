/*
 * Distributes a list of units over the child nodes `pos1` to `pos6` whenever the data changes.
 * Position 1 takes index 0 of the list, and so on; a list that is too short leaves the remaining
 * positions free.
 */
import { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ItemLoader } from '#component/item/entities';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattelFormation: BattelFormation;
  }
}

/** Units by position; empty for a free position. */
export type UnitsByPosition = readonly (ItemLoader | EntityRecord | null | undefined)[];

const POSITIONS = [1, 2, 3, 4, 5, 6];

/** Shows the units of a formation on their positions. */
@RefClass
export class BattelFormation extends BaseItemRenderComponent<UnitsByPosition> {
  posNodesParent: Node | null = null;

  override dataChanged(): void {
    for (const pos of POSITIONS) {
      const cell = this.posNodesParent?.find(`pos${pos}`)?.getComponent(BaseItem);
      const unit = this.data[pos - 1];
      // A prefab may have fewer than six positions, so missing ones are skipped.
      if (!cell) continue;
      cell.node.active = Boolean(unit);
      // A hidden cell is also cleared, so it doesn't keep its previous unit.
      cell.data = unit ?? null;
    }
  }
}
