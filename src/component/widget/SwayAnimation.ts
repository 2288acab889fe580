import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SwayAnimation: SwayAnimation;
  }
}

/** Moves its node to and fro around where it stands, as a boat or a branch does. */
@RefClass
export class SwayAnimation extends BaseComponent {
  /** How far to each side. */
  x = 0;
  y = 0;
  angle = 0;
  /** By what share of its height it stretches and shrinks, as somebody who breathes. */
  breath = 0;
  /** From one side to the other and back. */
  seconds = 2.4;
  /** Seconds by which it is ahead of others. */
  ahead = 0;
  private readonly home = { x: 0, y: 0, angle: 0, scaleY: 1 };
  private time = 0;

  override onLoad(): void {
    const { x, y, angle, scaleY } = this.node;
    Object.assign(this.home, { x, y, angle, scaleY });
  }

  override update(dt: number): void {
    this.time += dt;
    const { node, home } = this;
    const side = Math.sin(((this.time + this.ahead) / this.seconds) * 2 * Math.PI);
    if (this.x) node.x = home.x + this.x * side;
    if (this.y) node.y = home.y + this.y * side;
    if (this.angle) node.angle = home.angle + this.angle * side;
    if (this.breath) node.scaleY = home.scaleY * (1 + this.breath * side);
  }
}
