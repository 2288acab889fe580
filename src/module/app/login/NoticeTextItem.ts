import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    NoticeTextItem: NoticeTextItem;
  }
}

/** List row with a part of a long text. */
@RefClass
export class NoticeTextItem extends ListItemRenderComponent<{ text: string }> {
  lb_text() {
    return { string: this.data.text };
  }

  /** Makes the row as high as its text. */
  override onUpdateComponentDone(): void {
    this.node.height = this.node.children[0].height;
  }
}
