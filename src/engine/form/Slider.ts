import { RefClass } from '../base/ClassUtils';
import { type Touch, TouchEvent } from '../input/Touch';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';

/** Emitted on the node of a slider while the player moves it, with the slider as argument. */
export const SLIDER_MOVED_EVENT = 'sliding';

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    Slider: Slider;
  }
}

/**
 * Lets the player choose a value from 0 to 1 by dragging a handle along the node's width. The handle is a child of the
 * node.
 */
@RefClass
export class Slider extends Component {
  private ratio = 0;
  private handleNode: Node | null = null;

  /** From 0 to 1. */
  get progress(): number {
    return this.ratio;
  }
  set progress(progress: number) {
    this.ratio = Math.min(1, Math.max(0, progress || 0));
    this.updateHandle();
  }

  get handle(): Node | null {
    return this.handleNode;
  }
  set handle(handle: Node | null) {
    this.handleNode = handle;
    this.updateHandle();
  }

  protected override attach(): void {
    this.node.on(TouchEvent.Offer, this.onOffer, this);
    this.node.on(TouchEvent.Start, this.onTouchMove, this);
    this.node.on(TouchEvent.Move, this.onTouchMove, this);
  }

  protected override detach(): void {
    this.node.off(TouchEvent.Offer, this.onOffer, this);
    this.node.off(TouchEvent.Start, this.onTouchMove, this);
    this.node.off(TouchEvent.Move, this.onTouchMove, this);
  }

  private onOffer(touch: Touch): void {
    touch.capture(this.node);
  }

  private onTouchMove(touch: Touch): void {
    const { node } = this;
    this.progress = node.toLocal(touch.x, touch.y).x / node.width + node.anchorX;
    node.emit(SLIDER_MOVED_EVENT, this);
  }

  private updateHandle(): void {
    const { handleNode, node } = this;
    if (handleNode) handleNode.x = (this.ratio - node.anchorX) * node.width;
  }
}
