import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TossAnimation: TossAnimation;
  }
}

const HEIGHT = 120;
/** Vertical scale of the blanket when it is pulled tight. */
const TIGHT = 0.5;
/** Seconds for each phase of the toss: sinking in, rising and falling. */
const SINKS = 0.15;
const FLIES = 0.26;
const FALLS = 0.24;

/** Tosses the hero up from a blanket once, when the node appears. */
@RefClass
export class TossAnimation extends Component {
  hero: Node | null = null;
  blanket: Node | null = null;
  private motions: Tween[] = [];

  protected override attach(): void {
    const { hero, blanket } = this;
    this.motions = [
      tween(hero!)
        .to(SINKS, { y: -12 }, { easing: 'outQuad' })
        .to(FLIES, { y: HEIGHT }, { easing: 'outQuad' })
        .to(FALLS, { y: -10 }, { easing: 'inQuad' })
        .to(0.2, { y: 0 }, { easing: 'outBack' }),
      tween(blanket!)
        .to(SINKS, { scaleY: 1.15 }, { easing: 'outQuad' })
        .to(0.08, { scaleY: TIGHT }, { easing: 'outBack' })
        .delay(FLIES + FALLS - 0.08)
        .to(0.06, { scaleY: 1.15 })
        .to(0.16, { scaleY: 1 }, { easing: 'outBack' }),
    ].map((motion) => motion.start());
  }

  protected override detach(): void {
    for (const motion of this.motions) motion.stop();
    this.hero!.y = 0;
    this.blanket!.scaleY = 1;
  }
}
