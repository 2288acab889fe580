import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroDynamicModel } from '../../../common/hero/HeroDynamicModel';
import { heroModelPathOf } from '../../../common/hero/heroDisplay';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanScene: CanScene;
  }
}

/** Horizontal positions of the rolled-up lid: when the can has just been captured, and when it is ripe. */
const [LID_START, LID_END] = [-170, 150];
/** Right end of the can, and the distance that guards keep both from this end and from the rolled-up lid. */
const [CAN_EDGE, GUARD_MARGIN] = [268, 74];
/** Degrees that the key turns per step. */
const KEY_STEP = 30;

/**
 * Scene with a can and its guards. While the can ripens, its lid rolls up and leaves less and less space for the
 * guards.
 */
@RefClass
export class CanScene extends BaseComponent {
  /** The closed part of the lid. Its right end doesn't move. */
  lid!: Node;
  roll!: Node;
  key!: Node;
  /** Guards of the can. The first guard runs on the rolled-up lid, and the last one stands on top of the others. */
  guards: Node[] = [];
  private heroes: readonly Hero[] = [];
  /** Number of guards that are still falling. */
  private fallingCount = 0;

  /**
   * Shows the heroes that guard the can. If the previous guards are still falling, the new guards appear afterwards.
   */
  setGuards(heroes: readonly Hero[]): void {
    this.heroes = heroes;
    if (this.fallingCount > 0) return;
    this.guards.forEach((guard, i) => {
      const hero = heroes[i];
      guard.active = hero !== undefined;
      const model = guard.getComponentInChildren(HeroDynamicModel)!;
      model.model = hero ? heroModelPathOf(hero) : '';
      model.spine.defaultAction = i === 0 ? ROLE_ACTION.PB : ROLE_ACTION.DJ;
    });
  }

  /**
   * Makes all guards fall off the can after another player has captured it. The topmost guard falls first, and each
   * falls to the nearer side.
   */
  dropGuards(): void {
    if (this.fallingCount > 0) return;
    const guards = this.guards.filter(({ active }) => active).reverse();
    guards.forEach((guard, i) => {
      const { node } = guard.getComponentInChildren(HeroDynamicModel)!;
      const side = guard.x < 0 ? -1 : 1;
      this.fallingCount++;
      tween(node)
        .delay(0.3 + 0.09 * i)
        .to(0.2, { x: 40 * side, y: 90, angle: -50 * side }, { easing: 'outQuad' })
        .to(0.5, { x: 260 * side, y: -620, angle: -400 * side }, { easing: 'inQuad' })
        .set({ x: 0, y: 0, angle: 0 })
        .call(() => this.onGuardFallen(guard))
        .start();
    });
  }

  /** How ripe the can is, from 0 just after its capture to 1 when it can be opened. */
  set ripeness(ratio: number) {
    const x = LID_START + (LID_END - LID_START) * Math.min(1, Math.max(0, ratio));
    this.roll.x = x;
    this.key.angle = -Math.floor(ratio * 60) * KEY_STEP;
    this.lid.width = this.lid.x - x;
    const [runningGuard, ...others] = this.guards;
    runningGuard.x = x + 8;
    const firstX = x + GUARD_MARGIN;
    others.forEach((guard, i) => {
      guard.x =
        i === others.length - 1
          ? (firstX + CAN_EDGE) / 2
          : firstX + ((CAN_EDGE - firstX) * i) / Math.max(1, others.length - 2);
    });
  }

  private onGuardFallen(guard: Node): void {
    guard.active = false;
    if (--this.fallingCount === 0) this.setGuards(this.heroes);
  }
}
