import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Tween, tween } from '#engine/tween/Tween';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FadeInAnimation: FadeInAnimation;
  }
}

/** Fades its node in each time it is enabled. */
@RefClass
export class FadeInAnimation extends Component {
  /** Seconds before the animation starts. */
  delay = 0;
  duration = 0.15;
  private motion: Tween | null = null;

  protected override attach(): void {
    this.node.opacity = 0;
    this.motion = tween(this.node).delay(this.delay).to(this.duration, { opacity: 255 }).start();
  }

  protected override detach(): void {
    this.motion?.stop();
    this.node.opacity = 255;
  }
}
