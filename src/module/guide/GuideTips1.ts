import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuideTips1: GuideTips1;
  }
}

/** Distance in pixels from the end of the bubble to its tail. */
const TAIL_OFFSET = 24;
/** Total width in pixels that is left free beside the text. */
const TEXT_PADDING = 52;

/** Vertical offset that centres the text in the bubble. The bubble's tail isn't counted. */
const TEXT_OFFSET_Y = 7;

/** Bubble with a few words next to the light. */
@RefClass
export class GuideTips1 extends BaseComponent {
  lb_tip1: Label | null = null;
  bubble: Node | null = null;

  /**
   * Shows `text` in a bubble whose tail is at x = 0. At the right side of the screen the bubble extends to the left,
   * otherwise to the right.
   */
  showText(text: string, isAtRight: boolean, isBelow: boolean): void {
    const { lb_tip1: label, bubble, node } = this;
    node.active = text !== '';
    if (!label || !bubble) return;
    label.string = text;
    const width = label.node.width + TEXT_PADDING;
    const direction = isAtRight ? -1 : 1;
    bubble.width = width;
    bubble.setScale(direction, isBelow ? -1 : 1);
    label.node.y = isBelow ? -TEXT_OFFSET_Y : TEXT_OFFSET_Y;
    bubble.x = label.node.x = direction * (width / 2 - TAIL_OFFSET);
  }
}
