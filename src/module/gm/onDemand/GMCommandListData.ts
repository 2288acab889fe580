/*
 * Holds the commands of one page and passes a copy to its `ListView`. `GMMain` finds a list by
 * `viewName`; after changing `items` it must call `show`, or the rows stay as they were.
 */
import type { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GMCommandItem } from './GMCommandItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GMCommandListData: GMCommandListData;
  }
}

/** A list of commands. */
@RefClass
export class GMCommandListData extends BaseComponent {
  viewName = '';
  items: readonly GMCommandItem[] = [];
  rows: ListView | null = null;

  show(): void {
    this.rows!.dataProvider = [...this.items];
  }
}
