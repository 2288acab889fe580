import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeadShake: HeadShake;
  }
}

const SHAKE_ANGLE = 9;

/** Makes a pup that wears a cone shake its head when the replay button is pressed. */
@RefClass
export class HeadShake extends BaseComponent {
  replayButton: GameButton | null = null;
  cone: Node | null = null;
  private shakeTween: Tween | null = null;

  override onEnable(): void {
    this.listen(this.replayButton!, BtnEventType.OnTouchStart, this.shake);
  }

  override onDisable(): void {
    this.shakeTween?.stop();
    this.node.angle = 0;
  }

  private shake(): void {
    if (!this.cone!.active) return;
    const { node } = this;
    this.shakeTween?.stop();
    const once = tween(node).to(0.08, { angle: SHAKE_ANGLE }).to(0.08, { angle: -SHAKE_ANGLE });
    this.shakeTween = tween(node).repeat(2, once).to(0.08, { angle: 0 }).start();
  }
}
