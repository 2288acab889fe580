import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { ChoseEntry } from './CommonChosePanel';

declare module '#engine/layout/Parts' {
  interface Parts {
    ChoseItem: ChoseItem;
  }
}

/** Something that can be chosen. What can't is pale. */
@RefClass
export class ChoseItem extends ListItemRenderComponent<ChoseEntry> {
  chose_cell(): BoundValues {
    const { data } = this;
    return { data, opacity: data.selectEnable === false ? 120 : 255 };
  }

  locked(): BoundValues {
    return { active: this.data.isLocked === true };
  }
}
