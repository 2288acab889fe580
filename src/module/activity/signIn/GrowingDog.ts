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

/** The dog's path: a row to the right, a half circle, and a row back below. In pixels. */
const ROW = 368;
const RADIUS = 117;
const BEND = Math.PI * RADIUS;

/** Length of the dog by the number of claimed days, in pixels. */
const LENGTHS = [14, 140, 248, 700, 834, 929, 1034, 1084];
const STEP = 12;
/** Distance from one stripe of the pullover to the next, and width of a stripe. */
const [STRIPES, STRIPE] = [68, 16];
const GROWTH = 0.7;

interface Place {
  readonly x: number;
  readonly y: number;
  /** Direction in degrees; 0 is to the right. */
  readonly angle: number;
}

function placeAt(way: number): Place {
  if (way <= ROW) return { x: way, y: 0, angle: 0 };
  if (way >= ROW + BEND) return { x: ROW - (way - ROW - BEND), y: -2 * RADIUS, angle: -180 };
  const turn = (way - ROW) / RADIUS;
  return { x: ROW + RADIUS * Math.sin(turn), y: RADIUS * (Math.cos(turn) - 1), angle: (-180 * turn) / Math.PI };
}

/** A dog that grows with each claimed day. */
@RefClass
export class GrowingDog extends BaseComponent {
  /** Slices of the pullover without and with a stripe. They are copied along the body. */
  wool: Node | null = null;
  stripe: Node | null = null;
  body: Node | null = null;
  head: GameSprite | null = null;
  frontPaw: Node | null = null;

  private readonly slices: Node[] = [];
  private length = 0;
  private motion: Tween | null = null;

  override onLoad(): void {
    const { wool, stripe, body } = this;
    if (!wool || !stripe || !body) return;
    for (let way = 0; way < LENGTHS[LENGTHS.length - 1]; way += STEP) {
      const slice = clone(way % STRIPES < STRIPES - STRIPE ? wool : stripe);
      const { x, y, angle } = placeAt(way);
      slice.setPosition(x, y);
      slice.angle = angle;
      body.addChild(slice);
      this.slices.push(slice);
    }
  }

  override onDisable(): void {
    this.motion?.stop();
  }

  show(days: number): void {
    this.motion?.stop();
    this.stretch(LENGTHS[days]);
    this.head?.replace('activity/ui/12/head');
  }

  /** The dog eats and grows by a day. Then `onDone` is called. */
  grow(days: number, done: () => void): void {
    this.motion?.stop();
    this.head?.replace('activity/ui/12/head_happy');
    const size = { length: this.length };
    this.motion = tween(size)
      .to(0.12, { length: this.length - 14 }, { easing: 'outQuad' })
      .to(GROWTH, { length: LENGTHS[days] }, { easing: 'outBack', onUpdate: () => this.stretch(size.length) })
      .call(done)
      .start();
  }

  private stretch(length: number): void {
    this.length = length;
    this.slices.forEach((slice, i) => {
      slice.active = i * STEP <= length;
    });
    const { head, frontPaw } = this;
    const { x, y, angle } = placeAt(length);
    const way = angle > -90 ? 1 : -1;
    head?.node.setPosition(x + 8 * way, y + 16);
    head?.node.setScale(way, 1);
    const paw = placeAt(length - 26);
    frontPaw?.setPosition(paw.x, paw.y - 56);
    frontPaw?.setScale(way, 1);
  }
}
