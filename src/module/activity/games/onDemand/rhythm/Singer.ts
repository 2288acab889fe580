import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { tweens } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Singer: Singer;
  }
}

/** Degrees by which the head tilts back when singing. */
const HEAD_TILT = 38;

/** A singer of the choir. */
@RefClass
export class Singer extends BaseComponent {
  head: Node | null = null;
  private time = 0;

  sing(): void {
    const { head, node } = this;
    if (!head) return;
    tweens.stopTweensOf(head);
    tween(head)
      .to(0.07, { angle: HEAD_TILT }, { easing: 'outQuad' })
      .delay(0.12)
      .to(0.22, { angle: 0 }, { easing: 'inOutSine' })
      .start();
    tweens.stopTweensOf(node);
    const size = node.scaleX < 0 ? -1 : 1;
    tween(node)
      .to(0.07, { scaleX: size * 0.95, scaleY: 1.07 }, { easing: 'outQuad' })
      .to(0.2, { scaleX: size, scaleY: 1 }, { easing: 'outBack' })
      .start();
  }

  /** Moves the head up and down to the beat of the music. */
  override update(dt: number): void {
    this.time += dt;
    if (this.head) this.head.y = 128 + 3 * Math.abs(Math.sin(this.time * Math.PI * 2));
  }
}
