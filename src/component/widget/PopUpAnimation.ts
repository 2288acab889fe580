import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Tween, tween } from '#engine/tween/Tween';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PopUpAnimation: PopUpAnimation;
  }
}

/** Makes its node rise and grow into place each time it is enabled. */
@RefClass
export class PopUpAnimation extends Component {
  /** Distance in pixels by which the node rises. Meanwhile it grows from 40 % to 100 % of its size. */
  depth = 40;
  /** Seconds before the animation starts. */
  delay = 0.09;
  /** Seconds that the animation takes. */
  duration = 0.16;
  private readonly endState = { y: 0, scaleX: 1, scaleY: 1 };
  private motion: Tween | null = null;

  protected override attach(): void {
    const { node, endState, depth, delay, duration } = this;
    const { y, scaleX, scaleY } = node;
    Object.assign(endState, { y, scaleX, scaleY });
    node.y = y - depth;
    node.scale = 0;
    this.motion = tween(node)
      .delay(delay)
      .set({ scaleX: scaleX * 0.4, scaleY: scaleY * 0.4 })
      .to(duration, endState, { easing: 'outBack' })
      .start();
  }

  protected override detach(): void {
    this.motion?.stop();
    Object.assign(this.node, this.endState);
  }
}
