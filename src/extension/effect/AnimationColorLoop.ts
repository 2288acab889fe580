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
    const originalColor = node.color;
    const colorLoop = tween(node);
    for (const color of colors) colorLoop.to(interval, { color });
    colorLoop.repeatForever().start();
    this.addCleanup(() => {
      colorLoop.stop();
      node.color = originalColor;
    });
  }
}
