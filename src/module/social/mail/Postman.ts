import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';

declare module '#engine/layout/Parts' {
  interface Parts {
    Postman: Postman;
  }
}

/** Above the text, and for whoever stands below it. */
const HEAD = 70;
const ROOM = 232;

/** Waits on the part of a sheet that its text leaves free. */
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
    this.who!.active = this.node.height - HEAD - this.text!.height >= ROOM;
  }
}
