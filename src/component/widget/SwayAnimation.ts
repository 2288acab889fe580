import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SwayAnimation: SwayAnimation;
  }
}

/** Sways its node around its original position, like a boat or a branch. */
@RefClass
export class SwayAnimation extends BaseComponent {
  /** Horizontal distance in pixels by which the node sways to each side. */
  x = 0;
  y = 0;
  angle = 0;
  /** Share of its height by which the node stretches and shrinks, like breathing. */
  breath = 0;
  /** Seconds for one full swing, there and back. */
  seconds = 2.4;
  /** Offset of the animation in seconds, so that several nodes don't move in step. */
  timeOffset = 0;
  private readonly originalState = { x: 0, y: 0, angle: 0, scaleY: 1 };
  private time = 0;

  override onLoad(): void {
    const { x, y, angle, scaleY } = this.node;
    Object.assign(this.originalState, { x, y, angle, scaleY });
  }

  override update(dt: number): void {
    this.time += dt;
    const { node, originalState } = this;
    const swing = Math.sin(((this.time + this.timeOffset) / this.seconds) * 2 * Math.PI);
    if (this.x) node.x = originalState.x + this.x * swing;
    if (this.y) node.y = originalState.y + this.y * swing;
    if (this.angle) node.angle = originalState.angle + this.angle * swing;
    if (this.breath) node.scaleY = originalState.scaleY * (1 + this.breath * swing);
  }
}
