import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Postman: Postman;
  }
}

/** Above the text, and for whoever stands below it. */
const HEAD = 70;
const ROOM = 232;
/** With more than that he is larger. */
const PLENTY = 340;
const MOST = 1.35;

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
    const free = this.node.height - HEAD - this.text!.height;
    this.who!.active = free >= ROOM;
    this.who!.scale = Math.max(1, Math.min(MOST, free / PLENTY));
  }
}
