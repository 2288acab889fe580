import { easing } from '../tween/easing';

/** Maximum distance that the content can be pulled beyond its ends. */
const maxOverscroll = 160;
/** Deceleration of gliding content, as an exponent per second: within the range, and beyond an end. */
const glideFriction = 2;
const overscrollFriction = 20;
/** Units per second below which gliding content stops. */
const minGlideSpeed = 60;
const returnTime = 0.25;

/**
 * Movement of a scroll view along one axis. `position` is the distance from the start of the content; 0 to `max` is the
 * normal range.
 */
export class ScrollAxis {
  at = 0;
  max = 0;

  private speed = 0;
  /** Position to which the finger has dragged the content, without the resistance beyond the ends. */
  private hand = 0;
  private moved = 0;
  private frame = 0;
  private from = 0;
  private to = 0;
  private passed = 0;
  private duration = 0;

  constructor(public isOn: boolean) {}

  get isMoving(): boolean {
    return this.isGliding || this.duration > 0;
  }

  /** Whether the content still moves after the finger was lifted. */
  get isGliding(): boolean {
    return this.speed !== 0;
  }

  stop(): void {
    this.speed = 0;
    this.duration = 0;
  }

  /**
   * Adjusts all positions when the content has grown or shrunk before its visible part, so that a running movement
   * continues.
   */
  shift(distance: number): void {
    this.at += distance;
    this.hand += distance;
    this.from += distance;
    this.to += distance;
  }

  clamp(position = this.at): number {
    return Math.min(this.max, Math.max(0, position));
  }

  // Dragging

  grab(): void {
    this.stop();
    const edge = this.clamp();
    const overscroll = Math.min(maxOverscroll - 1, Math.abs(this.at - edge));
    this.hand = edge + Math.sign(this.at - edge) * ((2 * maxOverscroll * overscroll) / (maxOverscroll - overscroll));
    this.moved = 0;
    this.frame = 0;
  }

  drag(distance: number): void {
    this.hand += distance;
    this.moved += distance;
    const edge = this.clamp(this.hand);
    const overscroll = Math.abs(this.hand - edge);
    this.at = edge + Math.sign(this.hand - edge) * ((maxOverscroll * overscroll) / (overscroll + 2 * maxOverscroll));
  }

  /** Measures the speed of the finger, once per frame. */
  track(dt: number): void {
    if (dt > 0) this.speed += (this.moved / dt - this.speed) * (1 - Math.exp(-dt * 18));
    this.moved = 0;
    this.frame = dt;
  }

  /** Called when the finger is lifted. Returns its speed. */
  release(): number {
    // Includes the movement since the last frame, which can be a large part of a flick on slow devices.
    if (this.moved !== 0) this.track(this.frame);
    const { speed } = this;
    if (this.at !== this.clamp()) this.travel(this.clamp(), returnTime);
    else if (Math.abs(speed) < minGlideSpeed) this.speed = 0;
    return speed;
  }

  // Automatic movement

  travel(to: number, seconds: number): void {
    this.speed = 0;
    this.from = this.at;
    this.to = to;
    this.passed = 0;
    this.duration = seconds;
  }

  /** Moves on from the current destination. Returns false if the content is already at the end. */
  push(distance: number, seconds: number): boolean {
    const to = this.clamp((this.duration > 0 ? this.to : this.at) + distance);
    if (to === this.clamp()) return false;
    this.travel(to, seconds);
    return true;
  }

  step(dt: number): void {
    if (this.duration > 0) this.follow(dt);
    else if (this.speed !== 0) this.glide(dt);
  }

  private follow(dt: number): void {
    this.passed = Math.min(this.duration, this.passed + dt);
    // The content may have changed its size since the movement began.
    const to = this.clamp(this.to);
    this.at = this.from + (to - this.from) * easing.outCubic(this.passed / this.duration);
    if (this.passed < this.duration) return;
    this.at = to;
    this.duration = 0;
  }

  private glide(dt: number): void {
    const deceleration = this.at === this.clamp() ? glideFriction : overscrollFriction;
    const speedRatio = Math.exp(-deceleration * dt);
    const position = this.at + (this.speed * (1 - speedRatio)) / deceleration;
    this.at = Math.min(this.max + maxOverscroll, Math.max(-maxOverscroll, position));
    this.speed *= speedRatio;
    if (Math.abs(this.speed) >= minGlideSpeed) return;
    this.speed = 0;
    if (this.at !== this.clamp()) this.travel(this.clamp(), returnTime);
  }
}
