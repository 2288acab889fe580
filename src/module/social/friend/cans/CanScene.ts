import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroDynamicModel } from '../../../common/hero/HeroDynamicModel';
import { modelOf } from '../../../common/hero/heroLook';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanScene: CanScene;
  }
}

/** Where the rolled lid stands when somebody has just come, and when the can is ripe. */
const [START, END] = [-170, 150];
/** The right end of the can, and how near to it and to the roll somebody can stand. */
const [EDGE, ROOM] = [268, 74];
/** A guard for each notch of the key. */
const NOTCH = 30;

/** The can rolls its own lid up while it ripens, and its guards have less and less room. */
@RefClass
export class CanScene extends BaseComponent {
  /** Covers what is still closed: its right end stays where it is. */
  lid!: Node;
  roll!: Node;
  key!: Node;
  /** The first one runs on the roll, the last one stands on the others. */
  guards: Node[] = [];
  private heroes: readonly Hero[] = [];
  /** So many guards are still on their way down. */
  private falling = 0;

  /** Whoever comes next waits until the last guard has fallen off. */
  seat(heroes: readonly Hero[]): void {
    this.heroes = heroes;
    if (this.falling > 0) return;
    this.guards.forEach((guard, i) => {
      const hero = heroes[i];
      guard.active = hero !== undefined;
      const model = guard.getComponentInChildren(HeroDynamicModel)!;
      model.model = hero ? modelOf(hero) : '';
      model.spine.defaultAction = i === 0 ? ROLE_ACTION.PB : ROLE_ACTION.DJ;
    });
  }

  /** Somebody else has the can: those at the left fall off there, the others at the right, and the topmost first. */
  tumble(): void {
    if (this.falling > 0) return;
    const guards = this.guards.filter(({ active }) => active).reverse();
    guards.forEach((guard, i) => {
      const { node } = guard.getComponentInChildren(HeroDynamicModel)!;
      const side = guard.x < 0 ? -1 : 1;
      this.falling++;
      tween(node)
        .delay(0.3 + 0.09 * i)
        .to(0.2, { x: 40 * side, y: 90, angle: -50 * side }, { easing: 'outQuad' })
        .to(0.5, { x: 260 * side, y: -620, angle: -400 * side }, { easing: 'inQuad' })
        .set({ x: 0, y: 0, angle: 0 })
        .call(() => this.land(guard))
        .start();
    });
  }

  /** From 0, when somebody has taken the can, to 1. */
  set ripeness(share: number) {
    const x = START + (END - START) * Math.min(1, Math.max(0, share));
    this.roll.x = x;
    this.key.angle = -Math.floor(share * 60) * NOTCH;
    this.lid.width = this.lid.x - x;
    const [runner, ...others] = this.guards;
    runner.x = x + 8;
    const first = x + ROOM;
    others.forEach((guard, i) => {
      guard.x =
        i === others.length - 1 ? (first + EDGE) / 2 : first + ((EDGE - first) * i) / Math.max(1, others.length - 2);
    });
  }

  private land(guard: Node): void {
    guard.active = false;
    if (--this.falling === 0) this.seat(this.heroes);
  }
}
