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

  what: Node | null = null;
  y = 0;
  angle = 0;
  private home: { y: number; angle: number } | null = null;
  private motion: Tween | null = null;

  override onEnable(): void {
    const button = this.getComponent(GameButton)!;
    this.listen(button, BtnEventType.OnTouchStart, this.yield);
    this.listen(button, BtnEventType.OnTouchEnd, this.comeBack);
  }

  override onDisable(): void {
    this.motion?.stop();
    if (this.home) Object.assign(this.what!, this.home);
  }

  private yield(): void {
    const { y, angle } = this.what!;
    this.home ??= { y, angle };
    this.move(0.06, { y: this.home.y + this.y, angle: this.home.angle + this.angle });
  }

  private comeBack(): void {
    if (this.home) this.move(0.16, this.home);
  }

  private move(seconds: number, position: { y: number; angle: number }): void {
    this.motion?.stop();
    this.motion = tween(this.what!).to(seconds, position, { easing: 'outBack' }).start();
  }
}
