import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SleepWalker: SleepWalker;
  }
}

/** Seconds from one star to the next. */
const STEP_TIME = 0.6;
/** He stands behind a star's upper edge, this far above its middle. */
const FEET = 30;
/** And so far beside it, on the outer side, so that he covers no words. */
const ASIDE = 60;

const besides = ({ x, y }: Point): Point => ({ x: x + (x < 0 ? -ASIDE : ASIDE), y: y + FEET });

/** The player's leader, who walks from star to star in his sleep. */
@RefClass
export class SleepWalker extends BaseComponent {
  model: RoleSpine | null = null;
  private walk: Tween | null = null;

  standAt(star: Point): void {
    this.walk?.stop();
    Object.assign(this.node, besides(star));
    this.model?.playAction(ROLE_ACTION.DJ);
  }

  /** From wherever he is. */
  walkTo(star: Point): void {
    const { node, model } = this;
    const { x, y } = besides(star);
    this.walk?.stop();
    if (model) model.node.scaleX = Math.abs(model.node.scaleX) * (x < node.x ? -1 : 1);
    model?.playAction(ROLE_ACTION.PB);
    this.walk = tween(node)
      .to(STEP_TIME, { x, y }, { easing: 'inOutSine' })
      .call(() => model?.playAction(ROLE_ACTION.DJ))
      .start();
  }
}
