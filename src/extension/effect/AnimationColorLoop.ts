import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '../component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    AnimationColorLoop: AnimationColorLoop;
  }
}

/** Changes its node's colour through all `colors`, in an endless loop. */
@RefClass
export class AnimationColorLoop extends BaseComponent {
  colors: number[] = [];
  /** Seconds from one colour to the next. */
  interval = 1;

  override onEnable(): void {
    const { node, colors, interval } = this;
    const ownColor = node.color;
    const round = tween(node);
    for (const color of colors) round.to(interval, { color });
    round.repeatForever().start();
    this.addCleanup(() => {
      round.stop();
      node.color = ownColor;
    });
  }
}
