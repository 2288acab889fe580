import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PokerFace: PokerFace;
  }
}

/** Seconds that somebody keeps a straight face, and that he grins then; the next one begins later. */
const [CALM, GRIN, NEXT] = [2.6, 1, 0.9];
const BREATH = 0.015;

/** Somebody who holds good cards, or thinks so. */
@RefClass
export class PokerFace extends BaseComponent {
  calm: Node | null = null;
  happy: Node | null = null;
  /** Of the players, from the left. */
  place = 0;
  private time = 0;

  override onEnable(): void {
    this.time = this.place * NEXT;
  }

  override update(dt: number): void {
    this.time += dt;
    const isGrinning = this.time % (CALM + GRIN) > CALM;
    if (this.calm) this.calm.active = !isGrinning;
    if (this.happy) this.happy.active = isGrinning;
    const face = isGrinning ? this.happy : this.calm;
    if (face) face.scaleY = 1 + BREATH * Math.sin(this.time * (isGrinning ? 16 : 3));
  }
}
