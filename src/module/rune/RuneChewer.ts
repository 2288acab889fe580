import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { tweens } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RuneChewer: RuneChewer;
  }
}

const BITE_COUNT = 3;
const BITE_SECONDS = 0.16;
/** Distance in pixels that splinters fall. */
const FALL_DISTANCE = 70;
/** Horizontal distance in pixels between two splinters at the end of their fall. */
const SPLINTER_DISTANCE = 26;

/** Animation of a puppy that chews runes to pieces. */
@RefClass
export class RuneChewer extends BaseComponent {
  /** Head of the puppy. Chewing changes its scale, which is 1 at rest. */
  head: Node | null = null;
  splinters: Node | null = null;

  override onDisable(): void {
    this.resetAnimation();
  }

  playChewing(): void {
    const { head, splinters } = this;
    if (!head || !splinters) return;
    this.resetAnimation();
    const bite = tween(head)
      .to(BITE_SECONDS / 2, { scaleX: 1.05, scaleY: 0.9 })
      .to(BITE_SECONDS / 2, { scaleX: 1, scaleY: 1 });
    tween(head).repeat(BITE_COUNT, bite).start();
    splinters.children.forEach((splinter, i) => {
      const offsetFromCentre = i - (splinters.children.length - 1) / 2;
      tween(splinter)
        .delay(i * BITE_SECONDS)
        .set({ opacity: 255 })
        .to(
          0.35,
          { x: offsetFromCentre * SPLINTER_DISTANCE, y: -FALL_DISTANCE, angle: offsetFromCentre * 140 },
          { easing: 'inQuad' },
        )
        .set({ opacity: 0 })
        .start();
    });
  }

  private resetAnimation(): void {
    if (this.head) {
      tweens.stopTweensOf(this.head);
      this.head.scaleX = this.head.scaleY = 1;
    }
    for (const splinter of this.splinters?.children ?? []) {
      tweens.stopTweensOf(splinter);
      Object.assign(splinter, { x: 0, y: 0, angle: 0, opacity: 0 });
    }
  }
}
