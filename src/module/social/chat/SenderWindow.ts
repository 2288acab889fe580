import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SenderWindow: SenderWindow;
  }
}

/**
 * Horizontal scale of a closed shutter, which covers half of the window. The scale is negative because the shutter is
 * mirrored.
 */
const CLOSED_SCALE = -2.5;

/** Window beside a chat message. For a new message, the light goes on, the shutters open and the sender leans out. */
@RefClass
export class SenderWindow extends BaseComponent {
  light: Node | null = null;
  head: Node | null = null;
  shutter_left: Node | null = null;
  shutter_right: Node | null = null;
  private tweens: Tween[] = [];

  /** Opens the shutters of the window, with an animation if the message is new. */
  show(isNew: boolean): void {
    const { light, head, shutter_left, shutter_right } = this;
    for (const runningTween of this.tweens.splice(0)) runningTween.stop();
    light!.opacity = isNew ? 0 : 255;
    head!.setScale(isNew ? 0 : 1, isNew ? 0 : 1);
    for (const shutter of [shutter_left!, shutter_right!]) shutter.scaleX = isNew ? CLOSED_SCALE : 1;
    if (!isNew) return;
    const bounce = { easing: 'outBack' } as const;
    this.tweens = [
      tween(light!).to(0.15, { opacity: 255 }),
      ...[shutter_left!, shutter_right!].map((shutter) => tween(shutter).delay(0.1).to(0.2, { scaleX: 1 }, bounce)),
      tween(head!).delay(0.22).to(0.22, { scaleX: 1, scaleY: 1 }, bounce),
    ];
    for (const runningTween of this.tweens) runningTween.start();
  }

  protected override detach(): void {
    super.detach();
    this.show(false);
  }
}
