import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DripAnimation: DripAnimation;
  }
}

/** Moves its node down, fades it out and starts again from the old position. */
@RefClass
export class DripAnimation extends BaseComponent {
  /** Distance in pixels that the node moves down. */
  distance = 100;
  /** Distance in pixels that the node moves to the sides. */
  sway = 0;
  seconds = 3;
  /** Seconds by which the animation starts ahead, so that several nodes don't move together. */
  timeOffset = 0;
  private readonly startPosition = { x: 0, y: 0 };
  private time = 0;

  override onLoad(): void {
    const { x, y } = this.node;
    Object.assign(this.startPosition, { x, y });
    this.time = this.timeOffset;
  }

  override update(dt: number): void {
    this.time += dt;
    const progress = (this.time / this.seconds) % 1;
    const { node, startPosition } = this;
    node.setPosition(
      startPosition.x + this.sway * Math.sin(progress * 7),
      startPosition.y - this.distance * progress ** 1.6,
    );
    node.opacity = 255 * Math.min(1, 8 * progress, 5 * (1 - progress));
  }
}
