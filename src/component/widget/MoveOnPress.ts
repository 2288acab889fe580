import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MoveOnPress: MoveOnPress;
  }
}

/** Moves another node while the button is pressed, for example a board that swings. */
@RefClass
export class MoveOnPress extends BaseComponent {
  static override readonly requires = [GameButton];

  target: Node | null = null;
  y = 0;
  angle = 0;
  private originalPosition: { y: number; angle: number } | null = null;
  private motion: Tween | null = null;

  override onEnable(): void {
    const button = this.getComponent(GameButton)!;
    this.listen(button, BtnEventType.OnTouchStart, this.onPress);
    this.listen(button, BtnEventType.OnTouchEnd, this.onRelease);
  }

  override onDisable(): void {
    this.motion?.stop();
    if (this.originalPosition) Object.assign(this.target!, this.originalPosition);
  }

  private onPress(): void {
    const { y, angle } = this.target!;
    this.originalPosition ??= { y, angle };
    this.move(0.06, { y: this.originalPosition.y + this.y, angle: this.originalPosition.angle + this.angle });
  }

  private onRelease(): void {
    if (this.originalPosition) this.move(0.16, this.originalPosition);
  }

  private move(seconds: number, position: { y: number; angle: number }): void {
    this.motion?.stop();
    this.motion = tween(this.target!).to(seconds, position, { easing: 'outBack' }).start();
  }
}
