import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CakeSmellAnimation: CakeSmellAnimation;
  }
}

/** Speed in design pixels per second. */
const SPEED = 36;

/**
 * Moves the smell of the cake downwards through a row. All rows use the same clock, so that the smell seems to pass
 * from row to row.
 */
@RefClass
export class CakeSmellAnimation extends BaseComponent {
  /** Height after which the picture repeats. */
  period = 0;

  override update(): void {
    const { period } = this;
    this.node.y = period / 2 - (((clock.now() / 1000) * SPEED) % period);
  }
}
