import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_POSE } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { loopPoses } from '../../../battle/result/ResultTeam';
import { ROPE_SIZE } from './sizes';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GiftParcel: GiftParcel;
  }
}

/** Amplitude in pixels and period in seconds of the up and down movement. */
const [SWING_HEIGHT, SWING_PERIOD] = [8, 2.2];
/** Point of the parcel to which the rope is tied. */
const ROPE_ANCHOR = { x: 62, y: -108 };

/** Parcel that hangs from balloons. A character hangs from the parcel, and a rope ties the parcel to the price. */
@RefClass
export class GiftParcel extends BaseComponent {
  bunch: Node | null = null;
  lid: Node | null = null;
  rope: Node | null = null;
  /** Ring at the price, where the rope ends. */
  ring: Node | null = null;
  guest: RoleSpine | null = null;
  /** Whether the gift expires soon, which makes the parcel jerk at the rope. */
  isExpiringSoon = false;

  private time = 0;
  private isAtRest = true;
  private currentTween: Tween | null = null;

  override onEnable(): void {
    if (this.guest) loopPoses(this.guest, ROLE_POSE.HANG);
  }

  override onDisable(): void {
    this.currentTween?.stop();
  }

  /** The parcel rises until the rope is tight. */
  flyIn(): void {
    const { bunch } = this;
    if (!bunch) return;
    this.isAtRest = false;
    bunch.y = -700;
    this.play(
      tween(bunch)
        .to(0.5, { y: 0 }, { easing: 'outBack' })
        .call(() => this.showAtRest()),
    );
  }

  /** Shows the closed parcel at its normal position. */
  showAtRest(): void {
    this.currentTween?.stop();
    this.isAtRest = true;
    this.time = 0;
    this.lid?.setPosition(0, 0);
    if (this.lid) Object.assign(this.lid, { angle: 0, opacity: 255 });
    if (this.rope) this.rope.active = true;
  }

  /** After a purchase, the parcel comes down and opens. */
  landAndOpen(): void {
    const { bunch, lid } = this;
    if (!bunch || !lid || !this.isAtRest) return;
    this.isAtRest = false;
    this.play(
      tween(bunch)
        .to(0.3, { y: -120 }, { easing: 'inQuad' })
        .to(0.12, { y: -96 }, { easing: 'outQuad' })
        .to(0.1, { y: -110 }, { easing: 'inQuad' })
        .parallel(
          tween(lid).to(0.5, { x: 150, y: 240, angle: -140 }, { easing: 'outQuad' }),
          tween(lid).delay(0.3).to(0.2, { opacity: 0 }),
        ),
    );
  }

  /** After the gift has expired, the parcel flies away with the character. Then `onDone` is called. */
  flyAway(onDone: () => void): void {
    const { bunch, rope } = this;
    if (!bunch || !rope || !this.isAtRest) return;
    this.isAtRest = false;
    rope.active = false;
    this.play(
      tween(bunch).to(0.25, { y: -24 }, { easing: 'outQuad' }).to(0.9, { y: 1500 }, { easing: 'inQuad' }).call(onDone),
    );
  }

  override update(dt: number): void {
    const { bunch } = this;
    if (!bunch) return;
    this.time += dt;
    if (this.isAtRest) {
      // When little time is left, the parcel jerks once a second.
      const jerk = this.isExpiringSoon ? 10 * Math.max(0, 1 - 4 * (this.time % 1)) : 0;
      bunch.setPosition(
        jerk * Math.sin(40 * this.time),
        SWING_HEIGHT * Math.sin((2 * Math.PI * this.time) / SWING_PERIOD) + jerk,
      );
    }
    this.updateRope(bunch);
  }

  private updateRope(bunch: Node): void {
    const { rope, ring } = this;
    if (!rope?.active || !ring) return;
    const ringPosition = ring.toWorld(0, 0);
    const ropeEnd = this.node.toLocal(ringPosition.x, ringPosition.y);
    rope.setPosition(ropeEnd.x, ropeEnd.y);
    rope.setScale(
      (ropeEnd.x - bunch.x - ROPE_ANCHOR.x) / ROPE_SIZE.width,
      Math.max(0.1, (bunch.y + ROPE_ANCHOR.y - ropeEnd.y) / ROPE_SIZE.height),
    );
  }

  private play(motion: Tween): void {
    this.currentTween?.stop();
    this.currentTween = motion.start();
  }
}
