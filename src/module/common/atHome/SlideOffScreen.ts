import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Tween, tween } from '#engine/tween/Tween';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SlideOffScreen: SlideOffScreen;
  }
}

/** Pixels by which the node moves to leave the screen. */
const SLIDE_DISTANCE = 900;
/** Seconds in which the node leaves the screen. */
const SLIDE_TIME = 0.24;

/** Moves the node off the screen to the right as soon as it appears. */
@RefClass
export class SlideOffScreen extends Component {
  private slideTween: Tween | null = null;

  protected override attach(): void {
    const { node } = this;
    node.x = 0;
    node.opacity = 255;
    this.slideTween = tween(node)
      .delay(0.04)
      .to(SLIDE_TIME, { x: SLIDE_DISTANCE }, { easing: 'inQuad' })
      .set({ opacity: 0 })
      .start();
  }

  protected override detach(): void {
    this.slideTween?.stop();
  }
}
