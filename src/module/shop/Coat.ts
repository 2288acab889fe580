import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { UIUtils } from '#extension/effect/UIUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Coat: Coat;
  }
}

/**
 * Coat of the shopkeeper, with the goods in its pockets. To change the goods, the coat closes, shakes and opens again.
 */
@RefClass
export class Coat extends BaseComponent {
  /** The two sides of the coat, which cover the pockets while it is closed. Each is anchored at its outer edge. */
  flaps: Node | null = null;
  flap_left: Node | null = null;
  flap_right: Node | null = null;
  /** The dog below the coat. It trembles when the coat shakes. */
  carrier: Node | null = null;
  private animation: Tween | null = null;
  private pendingChange = () => {};

  changeGoods(pendingChange: () => void): void {
    const { flaps, flap_left: left, flap_right: right, carrier } = this;
    this.stopAnimation();
    this.pendingChange = pendingChange;
    if (!flaps || !left || !right) {
      this.runPendingChange();
      return;
    }
    flaps.active = true;
    left.scaleX = right.scaleX = 0;
    const moveFlaps = (scale: number, easing: 'inQuad' | 'outBack') =>
      tween(flaps).parallel(
        tween(left).to(0.16, { scaleX: scale }, { easing }),
        tween(right).to(0.16, { scaleX: -scale }, { easing }),
      );
    this.animation = tween(flaps)
      .chain(moveFlaps(1, 'inQuad'))
      .call(() => {
        UIUtils.shake(this.node, 0.4, 9, 5, 1).start();
        if (carrier) UIUtils.shake(carrier, 0.5, 5, 9, 1).start();
        this.runPendingChange();
      })
      .delay(0.42)
      .chain(moveFlaps(0, 'inQuad'))
      .call(() => {
        flaps.active = false;
      })
      .start();
  }

  override onDisable(): void {
    this.stopAnimation();
  }

  private runPendingChange(): void {
    const { pendingChange } = this;
    this.pendingChange = () => {};
    pendingChange();
  }

  private stopAnimation(): void {
    this.animation?.stop();
    this.runPendingChange();
    if (this.flaps) this.flaps.active = false;
  }
}
