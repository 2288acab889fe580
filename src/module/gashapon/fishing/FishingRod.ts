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
export const CAST_TIME = 0.5;

/** Position of the bait when it lies in the grass. */
const BAIT_IN_GRASS = { x: 66, y: -210 };
/** Distance in pixels between the rod's tip and the hanging bait. */
const HANGING_DISTANCE = 214;
/** Angle of the hanging bait in degrees. */
const HANGING_ANGLE = -84;
/** Distance from the middle of the sausage to its end, where the fishing line is tied. */
const KNOT_OFFSET = 48;
const CORD_LENGTH = 100;

/** A fishing rod with a sausage as its bait. The fishing line always connects the rod's tip and the sausage. */
@RefClass
export class FishingRod extends BaseComponent {
  rod: Node | null = null;
  tip: Node | null = null;
  cord: Node | null = null;
  bait: Node | null = null;

  /** Node to which the bait is attached: a paw or a knot of the catch. */
  private baitHolder: Node | null = null;
  private isBaitHanging = true;
  private time = 0;
  private runningTweens: Tween[] = [];
  private readonly tempPoint = { x: 0, y: 0 };

  override onEnable(): void {
    this.resetRod();
  }

  override onDisable(): void {
    this.stopTweens();
  }

  resetRod(): void {
    this.stopTweens();
    this.baitHolder = null;
    this.isBaitHanging = true;
    if (this.rod) this.rod.angle = 0;
  }

  /** Throws the bait into the grass. */
  throwBait(): void {
    const { rod, bait } = this;
    this.resetRod();
    if (!rod || !bait) return;
    AudioMgr.Ins.playSound(AudioConfig.Open);
    this.startTweens(
      tween(rod).to(0.2, { angle: 26 }, { easing: 'outQuad' }).to(0.16, { angle: -14 }, { easing: 'inQuad' }),
      tween(bait)
        .delay(0.2)
        .call(() => {
          this.isBaitHanging = false;
        })
        .to(CAST_TIME - 0.2, BAIT_IN_GRASS, { easing: 'inQuad' }),
    );
  }

  /** Makes the rod tremble, as if a dog was sniffing at the bait. */
  tremble(): void {
    const { rod } = this;
    if (rod) this.startTweens(tween(rod).to(0.07, { angle: -17 }).to(0.07, { angle: -13 }).repeatForever());
  }

  /** Pulls the bait out of the grass, together with the catch that holds it. */
  pullOut(baitHolder: Node): void {
    const { rod } = this;
    this.baitHolder = baitHolder;
    if (rod) this.startTweens(tween(rod).to(0.1, { angle: -20 }).to(0.5, { angle: 0 }, { easing: 'outElastic' }));
  }

  override update(dt: number): void {
    const { tip, cord, bait, baitHolder, tempPoint } = this;
    if (!tip || !cord || !bait) return;
    this.time += dt;
    if (baitHolder) this.moveToTarget(baitHolder, bait);
    this.moveToTarget(tip, cord);
    if (!baitHolder && this.isBaitHanging) {
      const swing = Math.sin(1.7 * this.time);
      bait.setPosition(cord.x + 12 * swing, cord.y - HANGING_DISTANCE);
    }
    bait.angle = HANGING_ANGLE;
    tempPoint.x = bait.x - cord.x;
    tempPoint.y = bait.y + KNOT_OFFSET - cord.y;
    cord.angle = (Math.atan2(tempPoint.x, -tempPoint.y) * 180) / Math.PI;
    cord.scaleY = Math.hypot(tempPoint.x, tempPoint.y) / CORD_LENGTH;
  }

  /** Moves `follower` to the position of `target`. */
  private moveToTarget(target: Node, follower: Node): void {
    const { tempPoint } = this;
    target.toWorld(0, 0, tempPoint);
    this.node.toLocal(tempPoint.x, tempPoint.y, tempPoint);
    follower.setPosition(tempPoint.x, tempPoint.y);
  }

  private startTweens(...newTweens: Tween[]): void {
    this.stopTweens();
    this.runningTweens = newTweens;
    for (const newTween of newTweens) newTween.start();
  }

  private stopTweens(): void {
    for (const newTween of this.runningTweens) newTween.stop();
    this.runningTweens = [];
  }
}
