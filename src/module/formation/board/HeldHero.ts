import { RefClass } from '#engine/base/ClassUtils';
import type { Touch } from '#engine/input/Touch';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { RoleSpine } from '#extension/component/RoleSpine';
import type { HeroFormationViewHeroFormationItemComponent as Slot } from '../../common/hero/HeroFormationViewHeroFormationItemComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeldHero: HeldHero;
  }
}

/** How much a hero grows in the air, and how high it floats above its place. */
const GROWTH = 1.25;
const LIFT = 38;
/** A hero that is so near to a place would take it. */
const REACH = 96;

/** A hero in the player's hand. */
@RefClass
export class HeldHero extends BaseComponent {
  /** Lies around the place that it would take. */
  aimNode!: Node;
  /** Nobody without one. */
  uuid = '';
  /** The place that it floats over: its number, or 0. */
  goal = 0;
  /** The finger that carries it; none any more while it waits to come down. */
  private touch: Touch | null = null;
  private readonly grip: Point = { x: 0, y: 0 };
  private readonly finger: Point = { x: 0, y: 0 };

  get isCarried(): boolean {
    return this.touch !== null;
  }

  take(uuid: string, { node: place, heroNode, model }: Slot, touch: Touch): void {
    const { node, grip } = this;
    const { x, y } = node.parent!.toLocal(touch.startX, touch.startY, this.finger);
    this.uuid = uuid;
    this.touch = touch;
    grip.x = place.x - x;
    grip.y = place.y - y + LIFT;
    this.getComponent(RoleSpine)!.source = model.model;
    const { scaleX, scaleY } = heroNode;
    node.setScale(scaleX, scaleY);
    node.active = true;
    tween(node)
      .to(0.1, { scaleX: scaleX * GROWTH, scaleY: scaleY * GROWTH }, { easing: 'outBack' })
      .start();
  }

  follow(touch: Touch, places: readonly Node[]): void {
    if (touch !== this.touch) return;
    const { node, grip, aimNode } = this;
    const finger = node.parent!.toLocal(touch.x, touch.y, this.finger);
    node.setPosition(finger.x + grip.x, finger.y + grip.y);
    this.goal = 0;
    let nearest = REACH;
    for (const [i, place] of places.entries()) {
      const distance = Math.hypot(place.x - node.x, place.y + LIFT - node.y);
      if (distance >= nearest) continue;
      nearest = distance;
      this.goal = i + 1;
      aimNode.setPosition(place.x, place.y);
    }
    aimNode.active = this.goal > 0;
  }

  /** Tells whether it was this finger that carried the hero. */
  release(touch: Touch | null = this.touch): boolean {
    if (touch !== this.touch) return false;
    this.touch = null;
    return true;
  }

  /** From here the hero comes to the place where it stands now. */
  landOn(slot: Slot): void {
    const { node } = this;
    slot.arrive(node.x - slot.node.x, node.y - slot.node.y, GROWTH);
  }

  letGo(): void {
    this.uuid = '';
    this.touch = null;
    this.node.active = this.aimNode.active = false;
  }
}
