import { RefClass } from '#engine/base/ClassUtils';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Villager: Villager;
  }
}

const MODEL_SCALE = 0.28;
/** Walking speed in pixels per second. */
const WALKING_SPEED = 46;

/** Guild member who walks back and forth on a path and pauses at its ends. */
@RefClass
export class Villager extends BaseComponent {
  model: RoleSpine | null = null;
  /** x coordinate of one end of the path. */
  from = 0;
  /** x coordinate of the other end of the path. */
  to = 0;
  private walkTween: Tween | null = null;

  override onEnable(): void {
    this.model!.scale = MODEL_SCALE;
    this.node.x = this.from + (this.to - this.from) * Math.random();
    this.pauseWalking();
  }

  override onDisable(): void {
    this.walkTween?.stop();
  }

  /** Makes the villager jump in fright. */
  startle(): void {
    if (!this.enabledInHierarchy) return;
    this.model?.playOnceAction(ROLE_ACTION.SJ);
    tween(this.model!.node).to(0.14, { y: 34 }, { easing: 'outQuad' }).to(0.16, { y: 0 }, { easing: 'inQuad' }).start();
  }

  private pauseWalking(): void {
    this.model?.playAction(ROLE_ACTION.DJ);
    this.runLater(2 + 4 * Math.random(), this.walkToOtherEnd);
  }

  private walkToOtherEnd(): void {
    const { node, model } = this;
    const targetX = node.x - this.from < this.to - node.x ? this.to : this.from;
    model!.isFlipX = targetX < node.x;
    model!.playAction(ROLE_ACTION.PB, false, 0.6);
    this.walkTween = tween(node)
      .to(Math.abs(targetX - node.x) / WALKING_SPEED, { x: targetX })
      .call(() => this.pauseWalking())
      .start();
  }
}
