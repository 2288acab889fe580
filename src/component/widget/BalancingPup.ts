import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BalancingPup: BalancingPup;
  }
}

/** As far leans in the end what nobody has learnt yet. */
const LEANING = 17;

/** Balances something on his head. What is still to be learnt slips, and he catches it each time. */
@RefClass
export class BalancingPup extends BaseComponent {
  balance: Node | null = null;
  pupils: Node | null = null;
  private isHard = false;
  private motion: Tween | null = null;

  set isLearning(on: boolean) {
    this.isHard = on;
    if (this.enabledInHierarchy) this.catch();
  }

  /** Degrees to the right. His eyes follow. */
  get tilt(): number {
    return -this.balance!.angle;
  }
  set tilt(degrees: number) {
    this.balance!.angle = -degrees;
    this.pupils!.setPosition(degrees * 0.22, 44 - Math.abs(degrees) * 0.06);
  }

  override onEnable(): void {
    this.catch();
  }

  override onDisable(): void {
    this.motion?.stop();
  }

  private catch(): void {
    const easing = { easing: 'inOutSine' } as const;
    const end = this.isHard ? LEANING : 0;
    this.motion?.stop();
    this.tilt = end - 8;
    this.motion = tween<BalancingPup>(this)
      .to(0.2, { tilt: end + 9 }, easing)
      .to(0.16, { tilt: end - 4 }, easing)
      .to(0.14, { tilt: end }, easing)
      .start();
  }
}
