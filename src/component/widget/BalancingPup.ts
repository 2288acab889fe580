import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BalancingPup: BalancingPup;
  }
}

/** Tilt of the balanced node in degrees if `isLearning` is set. */
const LEARNING_TILT = 17;

/** A pup that balances a node on its head. The node ends up tilted if `isLearning` is set, otherwise upright. */
@RefClass
export class BalancingPup extends BaseComponent {
  balance: Node | null = null;
  pupils: Node | null = null;
  private endsTilted = false;
  private tiltTween: Tween | null = null;

  set isLearning(on: boolean) {
    this.endsTilted = on;
    if (this.enabledInHierarchy) this.playBalancing();
  }

  /** Tilt of the balanced node in degrees, positive to the right. The pup's eyes follow it. */
  get tilt(): number {
    return -this.balance!.angle;
  }
  set tilt(degrees: number) {
    this.balance!.angle = -degrees;
    this.pupils!.setPosition(degrees * 0.22, 44 - Math.abs(degrees) * 0.06);
  }

  override onEnable(): void {
    this.playBalancing();
  }

  override onDisable(): void {
    this.tiltTween?.stop();
  }

  private playBalancing(): void {
    const easing = { easing: 'inOutSine' } as const;
    const finalTilt = this.endsTilted ? LEARNING_TILT : 0;
    this.tiltTween?.stop();
    this.tilt = finalTilt - 8;
    this.tiltTween = tween<BalancingPup>(this)
      .to(0.2, { tilt: finalTilt + 9 }, easing)
      .to(0.16, { tilt: finalTilt - 4 }, easing)
      .to(0.14, { tilt: finalTilt }, easing)
      .start();
  }
}
