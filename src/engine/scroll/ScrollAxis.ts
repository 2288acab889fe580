import { easing } from '../tween/easing';

/** Maximum distance that the content can be pulled beyond its ends. */
const MAX_OVERSCROLL = 160;
/** Exponential decay rate of the speed of gliding content, per second. */
const GLIDE_FRICTION = 2;
/** Exponential decay rate of the speed beyond an end of the content, per second. */
const OVERSCROLL_FRICTION = 20;
/** Speed below which gliding content stops, in design pixels per second. */
const MIN_GLIDE_SPEED = 60;
const RETURN_TIME = 0.25;

/**
 * Movement of a scroll view along one axis. `position` is the distance from the start of the content; 0 to `max` is the
 * normal range.
 */
export class ScrollAxis {
  position = 0;
  max = 0;

  private speed = 0;
  /** Position to which the finger would have dragged the content if there were no resistance beyond its ends. */
  private fingerPosition = 0;
  private movedInFrame = 0;
  private lastFrameSeconds = 0;
  private startPosition = 0;
  private targetPosition = 0;
  private elapsed = 0;
  private duration = 0;

  constructor(public isEnabled: boolean) {}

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
   * Moves the content and the destination of a running movement by a distance. Called when the content has grown or
   * shrunk before its visible part.
   */
  shift(distance: number): void {
    this.position += distance;
    this.fingerPosition += distance;
    this.startPosition += distance;
    this.targetPosition += distance;
  }

  clamp(position = this.position): number {
    return Math.min(this.max, Math.max(0, position));
  }

  // The members below move the content with the finger.

  startDrag(): void {
    this.stop();
    const edge = this.clamp();
    const overscroll = Math.min(MAX_OVERSCROLL - 1, Math.abs(this.position - edge));
    this.fingerPosition =
      edge + Math.sign(this.position - edge) * ((2 * MAX_OVERSCROLL * overscroll) / (MAX_OVERSCROLL - overscroll));
    this.movedInFrame = 0;
    this.lastFrameSeconds = 0;
  }

  drag(distance: number): void {
    this.fingerPosition += distance;
    this.movedInFrame += distance;
    const edge = this.clamp(this.fingerPosition);
    const overscroll = Math.abs(this.fingerPosition - edge);
    this.position =
      edge +
      Math.sign(this.fingerPosition - edge) * ((MAX_OVERSCROLL * overscroll) / (overscroll + 2 * MAX_OVERSCROLL));
  }

  /** Measures the speed of the finger, once per frame. */
  trackSpeed(dt: number): void {
    if (dt > 0) this.speed += (this.movedInFrame / dt - this.speed) * (1 - Math.exp(-dt * 18));
    this.movedInFrame = 0;
    this.lastFrameSeconds = dt;
  }

  /** Called when the finger is lifted. Returns the speed of the finger. */
  endDrag(): number {
    // Includes the movement since the last frame, which can be a large part of a flick on slow devices.
    if (this.movedInFrame !== 0) this.trackSpeed(this.lastFrameSeconds);
    const { speed } = this;
    if (this.position !== this.clamp()) this.moveTo(this.clamp(), RETURN_TIME);
    else if (Math.abs(speed) < MIN_GLIDE_SPEED) this.speed = 0;
    return speed;
  }

  // The members below move the content automatically.

  moveTo(to: number, seconds: number): void {
    this.speed = 0;
    this.startPosition = this.position;
    this.targetPosition = to;
    this.elapsed = 0;
    this.duration = seconds;
  }

  /**
   * Starts a movement by a distance, counted from the destination of any running movement. Returns false if the content
   * is already at its end.
   */
  moveBy(distance: number, seconds: number): boolean {
    const to = this.clamp((this.duration > 0 ? this.targetPosition : this.position) + distance);
    if (to === this.clamp()) return false;
    this.moveTo(to, seconds);
    return true;
  }

  step(dt: number): void {
    if (this.duration > 0) this.updateMove(dt);
    else if (this.speed !== 0) this.glide(dt);
  }

  private updateMove(dt: number): void {
    this.elapsed = Math.min(this.duration, this.elapsed + dt);
    // The content may have changed its size since the movement began.
    const to = this.clamp(this.targetPosition);
    this.position = this.startPosition + (to - this.startPosition) * easing.outCubic(this.elapsed / this.duration);
    if (this.elapsed < this.duration) return;
    this.position = to;
    this.duration = 0;
  }

  private glide(dt: number): void {
    const deceleration = this.position === this.clamp() ? GLIDE_FRICTION : OVERSCROLL_FRICTION;
    const speedRatio = Math.exp(-deceleration * dt);
    const position = this.position + (this.speed * (1 - speedRatio)) / deceleration;
    this.position = Math.min(this.max + MAX_OVERSCROLL, Math.max(-MAX_OVERSCROLL, position));
    this.speed *= speedRatio;
    if (Math.abs(this.speed) >= MIN_GLIDE_SPEED) return;
    this.speed = 0;
    if (this.position !== this.clamp()) this.moveTo(this.clamp(), RETURN_TIME);
  }
}
