import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    WalkingSummoner: WalkingSummoner;
  }
}

/** Seconds for the walk from one star to the next. */
const WALK_SECONDS = 0.6;
/** Height of the leader's feet above the centre of a star. */
const FEET_OFFSET_Y = 30;
/**
 * Horizontal distance between the leader and the centre of a star. The leader stands on the star's outer side, so that
 * no text is covered.
 */
const STAR_OFFSET_X = 60;

const getPositionBeside = ({ x, y }: Point): Point => ({
  x: x + (x < 0 ? -STAR_OFFSET_X : STAR_OFFSET_X),
  y: y + FEET_OFFSET_Y,
});

/** The leader, who sleepwalks from star to star. */
@RefClass
export class WalkingSummoner extends BaseComponent {
  model: RoleSpine | null = null;
  private walkTween: Tween | null = null;

  standAt(star: Point): void {
    this.walkTween?.stop();
    Object.assign(this.node, getPositionBeside(star));
    this.model?.playAction(ROLE_ACTION.DJ);
  }

  /** Walks to a star from the current position. */
  walkTo(star: Point): void {
    const { node, model } = this;
    const { x, y } = getPositionBeside(star);
    this.walkTween?.stop();
    if (model) model.node.scaleX = Math.abs(model.node.scaleX) * (x < node.x ? -1 : 1);
    model?.playAction(ROLE_ACTION.PB);
    this.walkTween = tween(node)
      .to(WALK_SECONDS, { x, y }, { easing: 'inOutSine' })
      .call(() => model?.playAction(ROLE_ACTION.DJ))
      .start();
  }
}
