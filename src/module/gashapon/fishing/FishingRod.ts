import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FishingRod: FishingRod;
  }
}

/** Seconds from the swing until the bait lies in the grass. */
export const CAST = 0.5;

/** Position of the bait when it lies in the grass. */
const BAIT_IN_GRASS = { x: 66, y: -210 };
/** Distance between the rod's tip and the hanging bait, and the angle of the bait in degrees. */
const HANGING_DISTANCE = 214;
const HANGING_ANGLE = -84;
/** Distance from the middle of the sausage to its end, where the line is tied. */
const KNOT_OFFSET = 48;
const CORD_LENGTH = 100;

/** A fishing rod with a sausage as its bait. The line always connects the tip and the sausage. */
@RefClass
export class FishingRod extends BaseComponent {
  rod: Node | null = null;
  tip: Node | null = null;
  cord: Node | null = null;
  bait: Node | null = null;

  /** Node of the catch that holds the bait: a paw or a knot. */
  private holder: Node | null = null;
  private isHanging = true;
  private time = 0;
  private motions: Tween[] = [];
  private readonly point = { x: 0, y: 0 };

  override onEnable(): void {
    this.rest();
  }

  override onDisable(): void {
    this.halt();
  }

  rest(): void {
    this.halt();
    this.holder = null;
    this.isHanging = true;
    if (this.rod) this.rod.angle = 0;
  }

  /** Throws the bait into the grass. */
  cast(): void {
    const { rod, bait } = this;
    this.rest();
    if (!rod || !bait) return;
    AudioMgr.Ins.playSound(AudioConfig.Open);
    this.play(
      tween(rod).to(0.2, { angle: 26 }, { easing: 'outQuad' }).to(0.16, { angle: -14 }, { easing: 'inQuad' }),
      tween(bait)
        .delay(0.2)
        .call(() => {
          this.isHanging = false;
        })
        .to(CAST - 0.2, BAIT_IN_GRASS, { easing: 'inQuad' }),
    );
  }

  /** Makes the rod tremble, as if a dog was sniffing at the bait. */
  tremble(): void {
    const { rod } = this;
    if (rod) this.play(tween(rod).to(0.07, { angle: -17 }).to(0.07, { angle: -13 }).repeatForever());
  }

  /** Pulls the bait out of the grass, together with the catch that holds it. */
  pull(baitHolder: Node): void {
    const { rod } = this;
    this.holder = baitHolder;
    if (rod) this.play(tween(rod).to(0.1, { angle: -20 }).to(0.5, { angle: 0 }, { easing: 'outElastic' }));
  }

  override update(dt: number): void {
    const { tip, cord, bait, holder: baitHolder, point } = this;
    if (!tip || !cord || !bait) return;
    this.time += dt;
    if (baitHolder) this.locate(baitHolder, bait);
    this.locate(tip, cord);
    if (!baitHolder && this.isHanging) {
      const swing = Math.sin(1.7 * this.time);
      bait.setPosition(cord.x + 12 * swing, cord.y - HANGING_DISTANCE);
    }
    bait.angle = HANGING_ANGLE;
    point.x = bait.x - cord.x;
    point.y = bait.y + KNOT_OFFSET - cord.y;
    cord.angle = (Math.atan2(point.x, -point.y) * 180) / Math.PI;
    cord.scaleY = Math.hypot(point.x, point.y) / CORD_LENGTH;
  }

  /** Moves `follower` to the position of `target`. */
  private locate(target: Node, follower: Node): void {
    const { point } = this;
    target.toWorld(0, 0, point);
    this.node.toLocal(point.x, point.y, point);
    follower.setPosition(point.x, point.y);
  }

  private play(...newTweens: Tween[]): void {
    this.halt();
    this.motions = newTweens;
    for (const newTween of newTweens) newTween.start();
  }

  private halt(): void {
    for (const newTween of this.motions) newTween.stop();
    this.motions = [];
  }
}
