import { easing } from '../tween/easing';

/** How far a content can be pulled beyond its ends. */
const stretch = 160;
/** How fast a gliding content loses speed, as an exponent a second: in range, and beyond an end. */
const friction = 2;
const brake = 20;
/** Units a second below which it rests. */
const slowest = 60;
const returnTime = 0.25;

/** A scroll view's movement along one axis. `at` counts from the content's start; 0 to `max` is in range. */
export class ScrollAxis {
  at = 0;
  max = 0;

  private speed = 0;
  /** Where the finger wants the content, however far beyond its ends. */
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

  /** Whether it moves on after a finger let it go. */
  get isGliding(): boolean {
    return this.speed !== 0;
  }

  stop(): void {
    this.speed = 0;
    this.duration = 0;
  }

  /** The content grew or shrank before what is in sight: whatever moves it goes on from there. */
  shift(by: number): void {
    this.at += by;
    this.hand += by;
    this.from += by;
    this.to += by;
  }

  clamp(at = this.at): number {
    return Math.min(this.max, Math.max(0, at));
  }

  // A finger holds it

  grab(): void {
    this.stop();
    const edge = this.clamp();
    const beyond = Math.min(stretch - 1, Math.abs(this.at - edge));
    this.hand = edge + Math.sign(this.at - edge) * ((2 * stretch * beyond) / (stretch - beyond));
    this.moved = 0;
    this.frame = 0;
  }

  drag(by: number): void {
    this.hand += by;
    this.moved += by;
    const edge = this.clamp(this.hand);
    const beyond = Math.abs(this.hand - edge);
    this.at = edge + Math.sign(this.hand - edge) * ((stretch * beyond) / (beyond + 2 * stretch));
  }

  /** Learns the finger's speed, once a frame. */
  track(dt: number): void {
    if (dt > 0) this.speed += (this.moved / dt - this.speed) * (1 - Math.exp(-dt * 18));
    this.moved = 0;
    this.frame = dt;
  }

  /** The finger let go with this speed. */
  release(): number {
    // What came since the last frame counts too: on slow devices that is much of a flick.
    if (this.moved !== 0) this.track(this.frame);
    const { speed } = this;
    if (this.at !== this.clamp()) this.travel(this.clamp(), returnTime);
    else if (Math.abs(speed) < slowest) this.speed = 0;
    return speed;
  }

  // It moves by itself

  travel(to: number, seconds: number): void {
    this.speed = 0;
    this.from = this.at;
    this.to = to;
    this.passed = 0;
    this.duration = seconds;
  }

  /** Moves on from where it is going. Tells whether there is anywhere to go. */
  push(by: number, seconds: number): boolean {
    const to = this.clamp((this.duration > 0 ? this.to : this.at) + by);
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
    // The content may have changed its size on the way.
    const to = this.clamp(this.to);
    this.at = this.from + (to - this.from) * easing.outCubic(this.passed / this.duration);
    if (this.passed < this.duration) return;
    this.at = to;
    this.duration = 0;
  }

  private glide(dt: number): void {
    const loss = this.at === this.clamp() ? friction : brake;
    const left = Math.exp(-loss * dt);
    const at = this.at + (this.speed * (1 - left)) / loss;
    this.at = Math.min(this.max + stretch, Math.max(-stretch, at));
    this.speed *= left;
    if (Math.abs(this.speed) >= slowest) return;
    this.speed = 0;
    if (this.at !== this.clamp()) this.travel(this.clamp(), returnTime);
  }
}
