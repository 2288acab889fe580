/** Ball that falls, rolls and pushes others. Lengths are in pixels, speeds in pixels per second. */
export interface BallBody {
  readonly radius: number;
  x: number;
  y: number;
  /** Rotation in radians. */
  angle: number;
  speedX: number;
  speedY: number;
  /** Speed of the rotation in radians per second. */
  spin: number;
  /** Seconds that the ball has lain still. */
  restTime: number;
}

const GRAVITY = 1500;
const FRICTION = 0.35;
/** Ratio of its speed that a ball keeps when it bounces. */
const BOUNCE_RATIO = 0.12;
/** Minimum speed for bouncing, in pixels per second. */
const MIN_BOUNCE_SPEED = 50;

/** Number of parts into which a simulation step is divided. */
const SUBSTEPS = 4;
/** Number of times that each part of a step resolves all contacts. */
const CONTACT_ITERATIONS = 8;
/** Overlap in pixels that isn't corrected. */
const ALLOWED_OVERLAP = 0.3;
/** Ratio of any overlap above `ALLOWED_OVERLAP` that a correction removes. */
const CORRECTION_RATIO = 0.25;
/** Maximum number of pixels that a correction removes. */
const MAX_CORRECTION = 3;

/** Speed in pixels per second below which a ball lies still. */
const MAX_REST_SPEED = 12;
/** Seconds of lying still after which a ball sleeps, until a moving ball touches it. */
const SLEEP_DELAY = 0.5;

const createBall = (x: number, y: number, radius: number, restTime = 0): BallBody => {
  return { radius, x, y, angle: 0, speedX: 0, speedY: 0, spin: 0, restTime };
};

const WALL = createBall(0, 0, 1, Number.POSITIVE_INFINITY);

export const isAsleep = ({ restTime }: BallBody): boolean => restTime >= SLEEP_DELAY;

/** Wakes a sleeping ball. If nothing moves it, it soon sleeps again. */
function wake(ball: BallBody): void {
  if (ball !== WALL) ball.restTime = Math.min(ball.restTime, SLEEP_DELAY / 2);
}

/**
 * Returns the inverse mass of a ball. The mass grows with the ball's area. For sleeping balls and walls the result is
 * 0, because they can't be moved.
 */
const inverseMassOf = (ball: BallBody): number => (isAsleep(ball) ? 0 : 1 / ball.radius ** 2);

/** Contact between two balls, or between a ball and a wall. */
class Contact {
  private one = WALL;
  private other = WALL;
  /** Horizontal part of the unit vector from `one` to `other`. */
  private normalX = 0;
  /** Vertical part of the unit vector from `one` to `other`. */
  private normalY = 0;
  private depth = 0;
  /** Inverse mass of `one`. */
  private inverseMass = 0;
  /** Inverse mass of `other`. */
  private otherInverseMass = 0;
  /** Speed at which `one` and `other` move apart after the collision. */
  private bounceSpeed = 0;
  /** Total impulse that has pushed `one` and `other` apart. */
  private pushImpulse = 0;
  /** Total impulse of the friction between `one` and `other`. */
  private frictionImpulse = 0;

  /** Starts a contact and returns the speed of the collision. */
  start(one: BallBody, other: BallBody, x: number, y: number, depth: number): number {
    this.one = one;
    this.other = other;
    this.normalX = x;
    this.normalY = y;
    this.depth = depth;
    this.inverseMass = inverseMassOf(one);
    this.otherInverseMass = inverseMassOf(other);
    this.pushImpulse = this.frictionImpulse = 0;
    const speed = (one.speedX - other.speedX) * x + (one.speedY - other.speedY) * y;
    this.bounceSpeed = speed > MIN_BOUNCE_SPEED ? speed * BOUNCE_RATIO : 0;
    return speed;
  }

  /**
   * Changes the speeds of `one` and `other` so that they don't move into each other. Friction also slows down their
   * sliding.
   */
  resolveSpeeds(): void {
    const { one, other, normalX, normalY, inverseMass, otherInverseMass, pushImpulse, frictionImpulse } = this;
    const right = other.speedX - one.speedX;
    const up = other.speedY - one.speedY;
    this.pushImpulse = Math.max(
      0,
      pushImpulse + (this.bounceSpeed - right * normalX - up * normalY) / (inverseMass + otherInverseMass),
    );
    // Speed at which the surfaces slide along each other, including the spin of both balls. Friction also turns the
    // balls, so it changes this speed three times as much as a push through their centres would.
    const slipSpeed = up * normalX - right * normalY - one.spin * one.radius - other.spin * other.radius;
    const maxFriction = FRICTION * this.pushImpulse;
    this.frictionImpulse = Math.min(
      maxFriction,
      Math.max(-maxFriction, frictionImpulse - slipSpeed / (3 * (inverseMass + otherInverseMass))),
    );
    const pushChange = this.pushImpulse - pushImpulse;
    const frictionChange = this.frictionImpulse - frictionImpulse;
    applyImpulse(
      one,
      -inverseMass,
      pushChange * normalX - frictionChange * normalY,
      pushChange * normalY + frictionChange * normalX,
      frictionChange,
    );
    applyImpulse(
      other,
      otherInverseMass,
      pushChange * normalX - frictionChange * normalY,
      pushChange * normalY + frictionChange * normalX,
      -frictionChange,
    );
  }

  /** Moves overlapping balls apart without changing their speeds. */
  separate(): void {
    const { one, other, normalX, normalY, inverseMass, otherInverseMass, depth } = this;
    const correction =
      Math.min(MAX_CORRECTION, Math.max(0, depth - ALLOWED_OVERLAP) * CORRECTION_RATIO) /
      (inverseMass + otherInverseMass);
    one.x -= normalX * correction * inverseMass;
    one.y -= normalY * correction * inverseMass;
    other.x += normalX * correction * otherInverseMass;
    other.y += normalY * correction * otherInverseMass;
  }
}

function applyImpulse(ball: BallBody, inverseMass: number, x: number, y: number, spinImpulse: number): void {
  ball.speedX += x * inverseMass;
  ball.speedY += y * inverseMass;
  ball.spin += (2 * spinImpulse * inverseMass) / ball.radius;
}

function move(ball: BallBody, seconds: number): void {
  ball.x += ball.speedX * seconds;
  ball.y += ball.speedY * seconds;
  ball.angle += ball.spin * seconds;
  ball.restTime = ball.speedX ** 2 + ball.speedY ** 2 < MAX_REST_SPEED ** 2 ? ball.restTime + seconds : 0;
  if (isAsleep(ball)) ball.speedX = ball.speedY = ball.spin = 0;
}

/**
 * Physics of balls between two walls and above the ground, which is at height 0. A general physics library would need
 * ten times as much time.
 */
export class BallPhysics {
  private readonly balls: BallBody[] = [];
  /** Pool of contacts. Only the first `contactCount` are in use. */
  private readonly contacts: Contact[] = [];
  private contactCount = 0;

  /** `onCollision` is called for each hard collision, with its speed. */
  constructor(
    private readonly width: number,
    private readonly onCollision: (one: BallBody, other: BallBody, speed: number) => void,
  ) {}

  add(x: number, y: number, radius: number): BallBody {
    const ball = createBall(x, y, radius);
    this.balls.push(ball);
    return ball;
  }

  remove(ball: BallBody): void {
    this.balls.splice(this.balls.indexOf(ball), 1);
    this.balls.forEach(wake);
  }

  step(seconds: number): void {
    for (let substep = 0; substep < SUBSTEPS; substep++) this.runSubstep(seconds / SUBSTEPS);
  }

  private runSubstep(seconds: number): void {
    const { balls, contacts } = this;
    for (const ball of balls) if (!isAsleep(ball)) ball.speedY -= GRAVITY * seconds;
    this.findContacts();
    for (let i = 0; i < CONTACT_ITERATIONS; i++)
      for (let j = 0; j < this.contactCount; j++) contacts[j].resolveSpeeds();
    for (const ball of balls) if (!isAsleep(ball)) move(ball, seconds);
    for (let j = 0; j < this.contactCount; j++) contacts[j].separate();
  }

  private findContacts(): void {
    const { balls } = this;
    const halfWidth = this.width / 2;
    this.contactCount = 0;
    for (let i = 0; i < balls.length; i++) {
      const one = balls[i];
      const { x, y, radius } = one;
      if (y < radius) this.addContact(one, WALL, 0, -1, radius - y);
      if (x < radius - halfWidth) this.addContact(one, WALL, -1, 0, radius - halfWidth - x);
      if (x > halfWidth - radius) this.addContact(one, WALL, 1, 0, x + radius - halfWidth);
      for (let j = i + 1; j < balls.length; j++) {
        const other = balls[j];
        const right = other.x - x;
        const up = other.y - y;
        const minDistance = radius + other.radius;
        const squaredDistance = right * right + up * up;
        if (squaredDistance >= minDistance * minDistance) continue;
        const distance = Math.sqrt(squaredDistance) || 1;
        this.addContact(one, other, right / distance, up / distance, minDistance - distance);
      }
    }
  }

  private addContact(one: BallBody, other: BallBody, x: number, y: number, depth: number): void {
    if (one.restTime === 0) wake(other);
    if (other.restTime === 0) wake(one);
    if (isAsleep(one) && isAsleep(other)) return;
    this.contacts[this.contactCount] ??= new Contact();
    const speed = this.contacts[this.contactCount++].start(one, other, x, y, depth);
    if (speed > MIN_BOUNCE_SPEED) this.onCollision(one, other, speed);
  }
}
