import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_POSE } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { pose } from '../../../battle/result/ResultPack';
import { ROPE } from './sizes';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GiftFlight: GiftFlight;
  }
}

/** It rises and sinks so far, in so many seconds. */
const [SWING, PERIOD] = [8, 2.2];
/** Where the rope is tied to the parcel. */
const LOOP = { x: 62, y: -108 };

/** A parcel on balloons that wants to fly away, with somebody who doesn't let go. A rope keeps it at its price. */
@RefClass
export class GiftFlight extends BaseComponent {
  bunch: Node | null = null;
  lid: Node | null = null;
  rope: Node | null = null;
  /** At the price; the rope ends there. */
  ring: Node | null = null;
  guest: RoleSpine | null = null;
  /** It has hardly any time left, and pulls. */
  isHurried = false;

  private time = 0;
  private isHeld = true;
  private motion: Tween | null = null;

  override onEnable(): void {
    if (this.guest) pose(this.guest, ROLE_POSE.GZ);
  }

  override onDisable(): void {
    this.motion?.stop();
  }

  /** It comes up until the rope is tight. */
  arrive(): void {
    const { bunch } = this;
    if (!bunch) return;
    this.isHeld = false;
    bunch.y = -700;
    this.play(
      tween(bunch)
        .to(0.5, { y: 0 }, { easing: 'outBack' })
        .call(() => this.hold()),
    );
  }

  /** It hangs there again, shut. */
  hold(): void {
    this.motion?.stop();
    this.isHeld = true;
    this.time = 0;
    this.lid?.setPosition(0, 0);
    if (this.lid) Object.assign(this.lid, { angle: 0, opacity: 255 });
    if (this.rope) this.rope.active = true;
  }

  /** Paid for: it comes down and bursts open. */
  land(): void {
    const { bunch, lid } = this;
    if (!bunch || !lid || !this.isHeld) return;
    this.isHeld = false;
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

  /** Too late: it sails off, and whoever hangs on it, too. */
  leave(done: () => void): void {
    const { bunch, rope } = this;
    if (!bunch || !rope || !this.isHeld) return;
    this.isHeld = false;
    rope.active = false;
    this.play(
      tween(bunch).to(0.25, { y: -24 }, { easing: 'outQuad' }).to(0.9, { y: 1500 }, { easing: 'inQuad' }).call(done),
    );
  }

  override update(dt: number): void {
    const { bunch } = this;
    if (!bunch) return;
    this.time += dt;
    if (this.isHeld) {
      // It jerks once a second.
      const jerk = this.isHurried ? 10 * Math.max(0, 1 - 4 * (this.time % 1)) : 0;
      bunch.setPosition(jerk * Math.sin(40 * this.time), SWING * Math.sin((2 * Math.PI * this.time) / PERIOD) + jerk);
    }
    this.tighten(bunch);
  }

  private tighten(bunch: Node): void {
    const { rope, ring } = this;
    if (!rope?.active || !ring) return;
    const end = ring.toWorld(0, 0);
    const place = this.node.toLocal(end.x, end.y);
    rope.setPosition(place.x, place.y);
    rope.setScale((place.x - bunch.x - LOOP.x) / ROPE.width, Math.max(0.1, (bunch.y + LOOP.y - place.y) / ROPE.height));
  }

  private play(motion: Tween): void {
    this.motion?.stop();
    this.motion = motion.start();
  }
}
