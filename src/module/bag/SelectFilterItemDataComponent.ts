import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SelectFilterItemDataComponent: SelectFilterItemDataComponent;
  }
}

export interface SelectFilterEntry {
  /** Data for the component named `vo` in the row. */
  vo?: unknown;
  text?: string;
  chosen?: boolean;
  /** Picture of the mark on the entry. */
  choseSource?: string;
}

/** List row with a text, a component that shows `vo`, and a mark for chosen entries. */
@RefClass
export class SelectFilterItemDataComponent<
  D extends SelectFilterEntry = SelectFilterEntry,
> extends ListItemRenderComponent<D> {
  vo() {
    return { data: this.data.vo };
  }

  text() {
    return { string: this.data.text ?? '' };
  }

  choseSource() {
    const { choseSource = '', chosen = false } = this.data;
    return { source: choseSource, active: chosen };
  }
}
