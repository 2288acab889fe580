import { RefClass } from '../base/ClassUtils';
import { Component } from '../scene/Component';
import { type Touch, TouchEvent } from './Touch';

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    BlockInput: BlockInput;
  }
}

/** Stops touches on the node's rectangle, so that they reach neither nodes below it nor its ancestors. */
@RefClass
export class BlockInput extends Component {
  protected override attach(): void {
    this.node.on(TouchEvent.Offer, this.blockTouch, this);
    this.node.on(TouchEvent.Wheel, this.blockTouch, this);
  }

  protected override detach(): void {
    this.node.off(TouchEvent.Offer, this.blockTouch, this);
    this.node.off(TouchEvent.Wheel, this.blockTouch, this);
  }

  private blockTouch(touch: Touch): void {
    if (touch.target === this.node) touch.isCaptured = true;
  }
}
