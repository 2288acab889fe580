import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuideTips1: GuideTips1;
  }
}

/** From the end of the bubble to its tail, and what its words leave free. */
const TAIL = 24;
const PADDING = 52;

/** The words stand in the middle of the bubble without its tail. */
const RISE = 7;

/** A few words right at the light. */
@RefClass
export class GuideTips1 extends BaseComponent {
  lb_tip1: Label | null = null;
  bubble: Node | null = null;

  /** The bubble reaches from its tail, which points at 0, to the middle of the screen. */
  say(words: string, isAtRight: boolean, isBelow: boolean): void {
    const { lb_tip1: label, bubble, node } = this;
    node.active = words !== '';
    if (!label || !bubble) return;
    label.string = words;
    const width = label.node.width + PADDING;
    const side = isAtRight ? -1 : 1;
    bubble.width = width;
    bubble.setScale(side, isBelow ? -1 : 1);
    label.node.y = isBelow ? -RISE : RISE;
    bubble.x = label.node.x = side * (width / 2 - TAIL);
  }
}
