import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    NoticeTextItem: NoticeTextItem;
  }
}

/** A piece of a long text. */
@RefClass
export class NoticeTextItem extends ListItemRenderComponent<{ text: string }> {
  lb_text() {
    return { string: this.data.text };
  }

  /** The row is as high as its lines. */
  override onUpdateComponentDone(): void {
    this.node.height = this.node.children[0].height;
  }
}
