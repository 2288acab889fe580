import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PokerFace: PokerFace;
  }
}

/**
 * A card player keeps a straight face for `CALM_TIME` seconds, and then grins for `GRIN_TIME` seconds. Neighbours start
 * to grin `TIME_OFFSET` seconds apart.
 */
const [CALM_TIME, GRIN_TIME, TIME_OFFSET] = [2.6, 1, 0.9];
const BREATH_RATIO = 0.015;

/** A card player who grins from time to time. */
@RefClass
export class PokerFace extends BaseComponent {
  calm: Node | null = null;
  happy: Node | null = null;
  /** Position among the card players, from the left, starting at 0. */
  playerIndex = 0;
  private time = 0;

  override onEnable(): void {
    this.time = this.playerIndex * TIME_OFFSET;
  }

  override update(dt: number): void {
    this.time += dt;
    const isGrinning = this.time % (CALM_TIME + GRIN_TIME) > CALM_TIME;
    if (this.calm) this.calm.active = !isGrinning;
    if (this.happy) this.happy.active = isGrinning;
    const face = isGrinning ? this.happy : this.calm;
    if (face) face.scaleY = 1 + BREATH_RATIO * Math.sin(this.time * (isGrinning ? 16 : 3));
  }
}
