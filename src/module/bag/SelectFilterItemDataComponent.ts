import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SelectFilterItemDataComponent: SelectFilterItemDataComponent;
  }
}

export interface SelectFilterEntry {
  /** What the component of that name within the row shows. */
  vo?: unknown;
  text?: string;
  chosen?: boolean;
  /** The picture of the mark on a chosen entry. */
  choseSource?: string;
}

/** A row with a text, something to look at, and a mark that shows that it is chosen. */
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
