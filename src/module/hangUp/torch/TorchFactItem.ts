/*
 * Supplies the two texts of a list row, the name and the value of a torch property, from the entry
 * that the row was given as `data`.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { TorchProperty } from './torches';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TorchFactItem: TorchFactItem;
  }
}

/** One property of a torch, such as its speed. */
@RefClass
export class TorchFactItem extends ListItemRenderComponent<TorchProperty> {
  lb_fact() {
    return { string: this.data.name };
  }

  lb_value() {
    return { string: this.data.value };
  }
}
