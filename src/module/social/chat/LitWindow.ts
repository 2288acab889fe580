import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LitWindow: LitWindow;
  }
}

/** A closed shutter covers half of the window, and so is that much wider than an open one. */
const CLOSED = -2.5;

/** Whoever has something to say switches the light on, opens the shutters and leans out. */
@RefClass
export class LitWindow extends BaseComponent {
  light: Node | null = null;
  head: Node | null = null;
  shutter_left: Node | null = null;
  shutter_right: Node | null = null;
  private motions: Tween[] = [];

  /** Opens it, unless it has been open for long. */
  show(isNew: boolean): void {
    const { light, head, shutter_left, shutter_right } = this;
    for (const motion of this.motions.splice(0)) motion.stop();
    light!.opacity = isNew ? 0 : 255;
    head!.setScale(isNew ? 0 : 1, isNew ? 0 : 1);
    for (const shutter of [shutter_left!, shutter_right!]) shutter.scaleX = isNew ? CLOSED : 1;
    if (!isNew) return;
    const open = { easing: 'outBack' } as const;
    this.motions = [
      tween(light!).to(0.15, { opacity: 255 }),
      ...[shutter_left!, shutter_right!].map((shutter) => tween(shutter).delay(0.1).to(0.2, { scaleX: 1 }, open)),
      tween(head!).delay(0.22).to(0.22, { scaleX: 1, scaleY: 1 }, open),
    ];
    for (const motion of this.motions) motion.start();
  }

  protected override detach(): void {
    super.detach();
    this.show(false);
  }
}
