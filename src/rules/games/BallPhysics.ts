/** Ball that falls, rolls and pushes others. Lengths are in pixels, speeds in pixels per second. */
export interface BallBody {
  readonly radius: number;
  x: number;
  y: number;
  /** Rotation in radians. `spin` is in radians per second. */
  angle: number;
  speedX: number;
  speedY: number;
  spin: number;
  /** Seconds that the ball has lain still. */
  still: number;
}

const GRAVITY = 1500;
const FRICTION = 0.35;
/**
 * Ratio of its speed that a ball keeps when it bounces off, and the minimum speed for bouncing in pixels per second.
 */
const BOUNCE = 0.12;
const SOFT = 50;

/** Number of parts into which a step is divided, and how often each part resolves all contacts. */
const PARTS = 4;
const TURNS = 8;
/**
 * Overlap in pixels that isn't corrected, ratio of any further overlap that each part corrects, and maximum correction
 * in pixels.
 */
const SLACK = 0.3;
const SHARE = 0.25;
const MOST = 3;

/**
 * Speed in pixels per second below which a ball lies still, and seconds of lying still after which it sleeps. A moving
 * ball that touches it wakes it.
 */
const CALM = 12;
const DROWSY = 0.5;

const roundAt = (x: number, y: number, radius: number, still = 0): BallBody => {
  return { radius, x, y, angle: 0, speedX: 0, speedY: 0, spin: 0, still };
};

const WALL = roundAt(0, 0, 1, Number.POSITIVE_INFINITY);

export const isAsleep = ({ still }: BallBody): boolean => still >= DROWSY;

/** Wakes a sleeping ball. If nothing moves it, it soon sleeps again. */
function wake(round: BallBody): void {
  if (round !== WALL) round.still = Math.min(round.still, DROWSY / 2);
}

/** Inverse mass of a ball. Mass grows with the area; sleeping balls and walls can't be moved. */
const lightness = (round: BallBody): number => (isAsleep(round) ? 0 : 1 / round.radius ** 2);

/** Contact between two balls, or between a ball and a wall. */
class Contact {
  private one = WALL;
  private other = WALL;
  /** Direction from `one` to `other`, as a unit vector. */
  private x = 0;
  private y = 0;
  private depth = 0;
  /** Inverse mass of `one`. `otherInverseMass` is that of `other`. */
  private mine = 0;
  private theirs = 0;
  /** Speed at which the two move apart after the collision. */
  private bounce = 0;
  /** Total impulse that has pushed the two apart. `frictionImpulse` is the total friction impulse. */
  private push = 0;
  private grip = 0;

  /** Starts a contact and returns the speed of the collision. */
  begin(one: BallBody, other: BallBody, x: number, y: number, depth: number): number {
    this.one = one;
    this.other = other;
    this.x = x;
    this.y = y;
    this.depth = depth;
    this.mine = lightness(one);
    this.theirs = lightness(other);
    this.push = this.grip = 0;
    const speed = (one.speedX - other.speedX) * x + (one.speedY - other.speedY) * y;
    this.bounce = speed > SOFT ? speed * BOUNCE : 0;
    return speed;
  }

  /** Changes the speeds so that the two neither move into each other nor slide along each other. */
  press(): void {
    const { one, other, x, y, mine, theirs, push, grip } = this;
    const right = other.speedX - one.speedX;
    const up = other.speedY - one.speedY;
    this.push = Math.max(0, push + (this.bounce - right * x - up * y) / (mine + theirs));
    // The spins of both balls add up at the contact. A disc is three times as easy to turn and move there as to move
    // alone.
    const slide = up * x - right * y - one.spin * one.radius - other.spin * other.radius;
    const most = FRICTION * this.push;
    this.grip = Math.min(most, Math.max(-most, grip - slide / (3 * (mine + theirs))));
    const apart = this.push - push;
    const along = this.grip - grip;
    drive(one, -mine, apart * x - along * y, apart * y + along * x, along);
    drive(other, theirs, apart * x - along * y, apart * y + along * x, -along);
  }

  /** Moves overlapping balls apart without changing their speeds. */
  part(): void {
    const { one, other, x, y, mine, theirs, depth } = this;
    const way = Math.min(MOST, Math.max(0, depth - SLACK) * SHARE) / (mine + theirs);
    one.x -= x * way * mine;
    one.y -= y * way * mine;
    other.x += x * way * theirs;
    other.y += y * way * theirs;
  }
}

function drive(round: BallBody, lightness: number, x: number, y: number, turn: number): void {
  round.speedX += x * lightness;
  round.speedY += y * lightness;
  round.spin += (2 * turn * lightness) / round.radius;
}

function move(round: BallBody, seconds: number): void {
  round.x += round.speedX * seconds;
  round.y += round.speedY * seconds;
  round.angle += round.spin * seconds;
  round.still = round.speedX ** 2 + round.speedY ** 2 < CALM ** 2 ? round.still + seconds : 0;
  if (isAsleep(round)) round.speedX = round.speedY = round.spin = 0;
}

/**
 * Physics of balls between two walls, above the ground at 0. A library for bodies of all shapes takes ten times as
 * long.
 */
export class BallPhysics {
  private readonly rounds: BallBody[] = [];
  /** Pool of contacts. Only the first `contactCount` are in use. */
  private readonly touches: Contact[] = [];
  private count = 0;

  /** `onCollision` is called for each hard collision, with its speed. */
  constructor(
    private readonly width: number,
    private readonly met: (one: BallBody, other: BallBody, speed: number) => void,
  ) {}

  add(x: number, y: number, radius: number): BallBody {
    const round = roundAt(x, y, radius);
    this.rounds.push(round);
    return round;
  }

  remove(round: BallBody): void {
    this.rounds.splice(this.rounds.indexOf(round), 1);
    this.rounds.forEach(wake);
  }

  step(seconds: number): void {
    for (let part = 0; part < PARTS; part++) this.advance(seconds / PARTS);
  }

  private advance(seconds: number): void {
    const { rounds, touches } = this;
    for (const round of rounds) if (!isAsleep(round)) round.speedY -= GRAVITY * seconds;
    this.findTouches();
    for (let i = 0; i < TURNS; i++) for (let j = 0; j < this.count; j++) touches[j].press();
    for (const round of rounds) if (!isAsleep(round)) move(round, seconds);
    for (let j = 0; j < this.count; j++) touches[j].part();
  }

  private findTouches(): void {
    const { rounds } = this;
    const side = this.width / 2;
    this.count = 0;
    for (let i = 0; i < rounds.length; i++) {
      const one = rounds[i];
      const { x, y, radius } = one;
      if (y < radius) this.touch(one, WALL, 0, -1, radius - y);
      if (x < radius - side) this.touch(one, WALL, -1, 0, radius - side - x);
      if (x > side - radius) this.touch(one, WALL, 1, 0, x + radius - side);
      for (let j = i + 1; j < rounds.length; j++) {
        const other = rounds[j];
        const right = other.x - x;
        const up = other.y - y;
        const reach = radius + other.radius;
        const square = right * right + up * up;
        if (square >= reach * reach) continue;
        const distance = Math.sqrt(square) || 1;
        this.touch(one, other, right / distance, up / distance, reach - distance);
      }
    }
  }

  private touch(one: BallBody, other: BallBody, x: number, y: number, depth: number): void {
    if (one.still === 0) wake(other);
    if (other.still === 0) wake(one);
    if (isAsleep(one) && isAsleep(other)) return;
    this.touches[this.count] ??= new Contact();
    const speed = this.touches[this.count++].begin(one, other, x, y, depth);
    if (speed > SOFT) this.met(one, other, speed);
  }
}
