import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Postman: Postman;
  }
}

/** Space above the text, and minimum free height for showing the postman. */
const HEAD = 70;
const ROOM = 232;
/** Free height above which the postman is enlarged, and his maximum scale. */
const PLENTY = 340;
const MOST = 1.35;

/** Shows the postman below the text if there is enough free space. */
@RefClass
export class Postman extends Component {
  text: Node | null = null;
  who: Node | null = null;

  protected override attach(): void {
    for (const node of [this.node, this.text!]) node.on(NodeEvent.SizeChanged, this.fit, this);
    this.fit();
  }

  protected override detach(): void {
    for (const node of [this.node, this.text!]) node.off(NodeEvent.SizeChanged, this.fit, this);
  }

  private fit(): void {
    const free = this.node.height - HEAD - this.text!.height;
    this.who!.active = free >= ROOM;
    this.who!.scale = Math.max(1, Math.min(MOST, free / PLENTY));
  }
}
