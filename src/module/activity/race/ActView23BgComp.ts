import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView23BgComp: ActView23BgComp;
  }
}

const PICTURE_WIDTH = 720;

/** One of two landscape pictures that scroll past in turn. */
@RefClass
export class ActView23BgComp extends BaseComponent {
  /** Pixels per second. */
  speed = 40;

  override update(dt: number): void {
    this.node.x -= this.speed * dt;
    if (this.node.x <= -PICTURE_WIDTH) this.node.x += 2 * PICTURE_WIDTH;
  }
}
