import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Postman: Postman;
  }
}

/** Space above the text of the mail, in pixels. */
const SPACE_ABOVE_TEXT = 70;
const MIN_FREE_HEIGHT = 232;
/** Free height in pixels above which the postman is enlarged. */
const ENLARGE_FROM_HEIGHT = 340;
const MAX_SCALE = 1.35;

/** Shows the postman below the text if there is enough free space. */
@RefClass
export class Postman extends Component {
  text: Node | null = null;
  who: Node | null = null;

  protected override attach(): void {
    for (const node of [this.node, this.text!]) node.on(NodeEvent.SizeChanged, this.updatePostman, this);
    this.updatePostman();
  }

  protected override detach(): void {
    for (const node of [this.node, this.text!]) node.off(NodeEvent.SizeChanged, this.updatePostman, this);
  }

  private updatePostman(): void {
    const freeHeight = this.node.height - SPACE_ABOVE_TEXT - this.text!.height;
    this.who!.active = freeHeight >= MIN_FREE_HEIGHT;
    this.who!.scale = Math.max(1, Math.min(MAX_SCALE, freeHeight / ENLARGE_FROM_HEIGHT));
  }
}
