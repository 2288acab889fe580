import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SinkingSmell: SinkingSmell;
  }
}

/** Design pixels in a second. */
const SPEED = 36;

/** The smell of a cake sinks past one nose after the other: what rows show of it fits together, since all go by the same clock. */
@RefClass
export class SinkingSmell extends BaseComponent {
  /** After so much of its way it looks the same again. */
  period = 0;

  override update(): void {
    const { period } = this;
    this.node.y = period / 2 - (((clock.now() / 1000) * SPEED) % period);
  }
}
