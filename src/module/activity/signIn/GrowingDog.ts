import { RefClass } from '#engine/base/ClassUtils';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GrowingDog: GrowingDog;
  }
}

/**
 * Length of each straight row of the dog's path, in pixels. The path leads to the right, turns in a half circle, and
 * leads back below.
 */
const ROW_LENGTH = 368;
const BEND_RADIUS = 117;
const BEND_LENGTH = Math.PI * BEND_RADIUS;

/** Length of the dog by the number of claimed days, in pixels. */
const DOG_LENGTHS = [14, 140, 248, 700, 834, 929, 1034, 1084];
const SLICE_WIDTH = 12;
/** Distance from one stripe of the pullover to the next, and width of a stripe. */
const [STRIPE_DISTANCE, STRIPE_WIDTH] = [68, 16];
const GROWTH_TIME = 0.7;

interface PathPoint {
  readonly x: number;
  readonly y: number;
  /** Direction in degrees; 0 is to the right. */
  readonly angle: number;
}

function pathPointAt(distance: number): PathPoint {
  if (distance <= ROW_LENGTH) return { x: distance, y: 0, angle: 0 };
  if (distance >= ROW_LENGTH + BEND_LENGTH)
    return { x: ROW_LENGTH - (distance - ROW_LENGTH - BEND_LENGTH), y: -2 * BEND_RADIUS, angle: -180 };
  const turn = (distance - ROW_LENGTH) / BEND_RADIUS;
  return {
    x: ROW_LENGTH + BEND_RADIUS * Math.sin(turn),
    y: BEND_RADIUS * (Math.cos(turn) - 1),
    angle: (-180 * turn) / Math.PI,
  };
}

/** A dog that grows with each claimed day. */
@RefClass
export class GrowingDog extends BaseComponent {
  /** Slice of the dog's pullover without a stripe. */
  wool: Node | null = null;
  /** Slice of the dog's pullover with a stripe. */
  stripe: Node | null = null;
  /** Parent node of the dog's body, which consists of copies of `wool` and `stripe`. */
  body: Node | null = null;
  head: GameSprite | null = null;
  frontPaw: Node | null = null;

  private readonly slices: Node[] = [];
  private length = 0;
  private growTween: Tween | null = null;

  override onLoad(): void {
    const { wool, stripe, body } = this;
    if (!wool || !stripe || !body) return;
    for (let distance = 0; distance < DOG_LENGTHS[DOG_LENGTHS.length - 1]; distance += SLICE_WIDTH) {
      const slice = clone(distance % STRIPE_DISTANCE < STRIPE_DISTANCE - STRIPE_WIDTH ? wool : stripe);
      const { x, y, angle } = pathPointAt(distance);
      slice.setPosition(x, y);
      slice.angle = angle;
      body.addChild(slice);
      this.slices.push(slice);
    }
  }

  override onDisable(): void {
    this.growTween?.stop();
  }

  show(days: number): void {
    this.growTween?.stop();
    this.setBodyLength(DOG_LENGTHS[days]);
    this.head?.replace('activity/ui/12/head');
  }

  /** Lets the dog eat and grow to its length after `days` claimed days, then calls `onDone`. */
  grow(days: number, onDone: () => void): void {
    this.growTween?.stop();
    this.head?.replace('activity/ui/12/head_happy');
    const size = { length: this.length };
    this.growTween = tween(size)
      .to(0.12, { length: this.length - 14 }, { easing: 'outQuad' })
      .to(
        GROWTH_TIME,
        { length: DOG_LENGTHS[days] },
        { easing: 'outBack', onUpdate: () => this.setBodyLength(size.length) },
      )
      .call(onDone)
      .start();
  }

  private setBodyLength(length: number): void {
    this.length = length;
    this.slices.forEach((slice, i) => {
      slice.active = i * SLICE_WIDTH <= length;
    });
    const { head, frontPaw } = this;
    const { x, y, angle } = pathPointAt(length);
    const direction = angle > -90 ? 1 : -1;
    head?.node.setPosition(x + 8 * direction, y + 16);
    head?.node.setScale(direction, 1);
    const paw = pathPointAt(length - 26);
    frontPaw?.setPosition(paw.x, paw.y - 56);
    frontPaw?.setScale(direction, 1);
  }
}
