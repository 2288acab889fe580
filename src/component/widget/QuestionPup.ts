import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    QuestionPup: QuestionPup;
  }
}

/** Pixels by which the eyes move towards an answer. */
const GLANCE_DISTANCE = 9;
/** Angle in degrees by which the ears droop. */
const DROOP_ANGLE = 26;

/** A pup that holds up a question. It looks at the answer being pressed; its ears droop when that is "no". */
@RefClass
export class QuestionPup extends BaseComponent {
  eyes: Node | null = null;
  leftEar: Node | null = null;
  rightEar: Node | null = null;
  no: GameButton | null = null;
  yes: GameButton | null = null;
  private eyeTween: Tween | null = null;

  override onEnable(): void {
    this.reactToButton(this.no, -1, DROOP_ANGLE);
    this.reactToButton(this.yes, 1, -DROOP_ANGLE / 2);
    this.lookAround();
  }

  override onDisable(): void {
    this.eyeTween?.stop();
    this.setEarAngle(0);
  }

  private reactToButton(button: GameButton | null, side: number, droop: number): void {
    if (!button) return;
    this.listen(button, BtnEventType.OnTouchStart, () => {
      this.lookAtSide(side);
      this.setEarAngle(droop);
    });
    this.listen(button, BtnEventType.OnTouchEnd, () => {
      this.lookAround();
      this.setEarAngle(0);
    });
  }

  private lookAtSide(side: number): void {
    this.eyeTween?.stop();
    this.eyeTween = tween(this.eyes!)
      .to(0.1, { x: side * GLANCE_DISTANCE })
      .start();
  }

  /** Looks from one answer to the other until the player presses one. */
  private lookAround(): void {
    const easing = { easing: 'inOutSine' } as const;
    this.eyeTween?.stop();
    this.eyeTween = tween(this.eyes!)
      .to(0.3, { x: -GLANCE_DISTANCE }, easing)
      .delay(1.6)
      .to(0.3, { x: GLANCE_DISTANCE }, easing)
      .delay(1.6)
      .repeatForever()
      .start();
  }

  private setEarAngle(degrees: number): void {
    this.leftEar!.angle = degrees;
    this.rightEar!.angle = -degrees;
  }
}
