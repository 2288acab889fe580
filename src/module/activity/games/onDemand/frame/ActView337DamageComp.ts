import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import { NodePool } from './NodePool';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView337DamageComp: ActView337DamageComp;
  }
}

/** Numbers that pop up, rise and fade. */
@RefClass
export class ActView337DamageComp extends BaseComponent {
  /** Node that is copied for each number. */
  number: Node | null = null;
  private pool!: NodePool;

  override onLoad(): void {
    this.pool = new NodePool(this.number!);
  }

  /** Shows a number. Larger ones stay longer. */
  showNumber(text: string, x: number, y: number, scale: number, tweenGroup: TweenGroup): void {
    const node = this.pool.take();
    node.getComponent(Label)!.string = text;
    Object.assign(node, { x, y, scale: scale * 1.4, opacity: 255 });
    tween(node)
      .to(0.1, { scale }, { easing: 'outQuad' })
      .delay(0.1 + 0.2 * scale)
      .to(0.4, { y: y + 46, opacity: 0 })
      .call(() => this.pool.release(node))
      .start(tweenGroup);
  }

  clear(): void {
    this.pool?.clear();
  }
}
