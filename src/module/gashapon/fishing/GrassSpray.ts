import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GrassSpray: GrassSpray;
  }
}

const FLIGHT_DISTANCE = 230;
const FALL_HEIGHT = 260;

/** Makes its child nodes fly up in a fan and fall down again. */
@RefClass
export class GrassSpray extends BaseComponent {
  private bladeTweens: Tween[] = [];

  override onEnable(): void {
    for (const blade of this.node.children) blade.opacity = 0;
  }

  override onDisable(): void {
    for (const bladeTween of this.bladeTweens) bladeTween.stop();
  }

  burst(): void {
    if (this.bladeTweens.length === 0)
      this.bladeTweens = this.node.children.map((blade, i) => this.createFlight(blade, i));
    for (const bladeTween of this.bladeTweens) bladeTween.start();
  }

  private createFlight(blade: Node, i: number): Tween {
    const { length } = this.node.children;
    const angle = Math.PI * (0.1 + (0.8 * i) / (length - 1));
    // Neighbouring blades fly different distances, so that they don't form a regular arc.
    const distance = FLIGHT_DISTANCE * (0.65 + 0.35 * ((i * 0.618) % 1));
    const [x, y] = [Math.cos(angle) * distance, Math.sin(angle) * distance];
    return tween(blade)
      .set({ x: 0, y: 0, opacity: 255, angle: 90 - (angle * 180) / Math.PI })
      .to(0.28, { x: 0.8 * x, y }, { easing: 'outQuad' })
      .parallel(
        tween(blade).to(0.42, { x: 1.2 * x, y: y - FALL_HEIGHT }, { easing: 'inQuad' }),
        tween(blade).delay(0.2).to(0.22, { opacity: 0 }),
        tween(blade).by(0.42, { angle: 160 - 320 * (i % 2) }),
      );
  }
}
