import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TossAnimation: TossAnimation;
  }
}

const TOSS_HEIGHT = 120;
/** Vertical scale of the blanket when it is pulled tight. */
const TIGHT_SCALE = 0.5;
/** Seconds for each phase of the toss: sinking in, rising and falling. */
const SINK_SECONDS = 0.15;
const RISE_SECONDS = 0.26;
const FALL_SECONDS = 0.24;

/** Tosses the hero up from a blanket once, when the node appears. */
@RefClass
export class TossAnimation extends Component {
  hero: Node | null = null;
  blanket: Node | null = null;
  private tweens: Tween[] = [];

  protected override attach(): void {
    const { hero, blanket } = this;
    this.tweens = [
      tween(hero!)
        .to(SINK_SECONDS, { y: -12 }, { easing: 'outQuad' })
        .to(RISE_SECONDS, { y: TOSS_HEIGHT }, { easing: 'outQuad' })
        .to(FALL_SECONDS, { y: -10 }, { easing: 'inQuad' })
        .to(0.2, { y: 0 }, { easing: 'outBack' }),
      tween(blanket!)
        .to(SINK_SECONDS, { scaleY: 1.15 }, { easing: 'outQuad' })
        .to(0.08, { scaleY: TIGHT_SCALE }, { easing: 'outBack' })
        .delay(RISE_SECONDS + FALL_SECONDS - 0.08)
        .to(0.06, { scaleY: 1.15 })
        .to(0.16, { scaleY: 1 }, { easing: 'outBack' }),
    ].map((animation) => animation.start());
  }

  protected override detach(): void {
    for (const animation of this.tweens) animation.stop();
    this.hero!.y = 0;
    this.blanket!.scaleY = 1;
  }
}
