/*
 * Translates a ChoseEntry into the properties of its cell. The methods bear the names of nodes in
 * the candidate cells of the panel's layout, so a node and its method must be renamed together.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { findEntityLoader } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { ChoseEntry } from './CommonChosePanel';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChoseItem: ChoseItem;
  }
}

/** Cell of an item that the player can choose. Items that can't be chosen at the moment are pale. */
@RefClass
export class ChoseItem extends ListItemRenderComponent<ChoseEntry> {
  chose_cell(): BoundValues {
    const { type, code, num, selectEnable } = this.data;
    // Only an explicit false makes the cell pale; an undefined selectEnable counts as choosable.
    return { data: { type, code, num }, opacity: selectEnable === false ? 120 : 255 };
  }

  chose_name(): BoundValues {
    return { string: findEntityLoader(this.data)?.name ?? '' };
  }

  chose_level(): BoundValues {
    const { level } = this.data;
    // Level 0 shows no text, just like a missing level.
    return { string: level ? String(level) : '' };
  }

  locked(): BoundValues {
    return { active: this.data.isLocked === true };
  }
}
