import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';

declare module '#engine/layout/Parts' {
  interface Parts {
    SitsUp: SitsUp;
  }
}

const HIGHER = 8;

/** Whoever lies in bed sits up under the finger. */
@RefClass
export class SitsUp extends BaseComponent {
  static override readonly requires = [GameButton];

  sleeper: Node | null = null;
  private isUp = false;

  override onEnable(): void {
    const button = this.getComponent(GameButton)!;
    this.listen(button, BtnEventType.OnTouchStart, () => this.sit(true));
    this.listen(button, BtnEventType.OnTouchEnd, () => this.sit(false));
  }

  override onDisable(): void {
    this.sit(false);
  }

  private sit(on: boolean): void {
    if (this.isUp === on) return;
    this.isUp = on;
    this.sleeper!.y += on ? HIGHER : -HIGHER;
  }
}
