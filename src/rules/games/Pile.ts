/** Something round that falls, rolls and pushes others. Lengths are pixels, its speeds those of a second. */
export interface Round {
  readonly radius: number;
  x: number;
  y: number;
  /** In radians, as is its spin. */
  angle: number;
  speedX: number;
  speedY: number;
  spin: number;
  /** For so many seconds it has lain still. */
  still: number;
}

const GRAVITY = 1500;
const FRICTION = 0.35;
/** The share of its speed with which something bounces off, if that is more than so much. */
const BOUNCE = 0.12;
const SOFT = 50;

/** A step is done in so many parts, and in each all that touch push one another so often. */
const PARTS = 4;
const TURNS = 8;
/** So far they may sink into one another; of more a share is undone in each part, up to so much. */
const SLACK = 0.3;
const SHARE = 0.25;
const MOST = 3;

/** Slower than that it lies still; after some time of that it sleeps, until somebody who moves touches it. */
const CALM = 12;
const DROWSY = 0.5;

const roundAt = (x: number, y: number, radius: number, still = 0): Round => {
  return { radius, x, y, angle: 0, speedX: 0, speedY: 0, spin: 0, still };
};

const WALL = roundAt(0, 0, 1, Number.POSITIVE_INFINITY);

export const isAsleep = ({ still }: Round): boolean => still >= DROWSY;

/** It may fall now, or go on sleeping. */
function wake(round: Round): void {
  if (round !== WALL) round.still = Math.min(round.still, DROWSY / 2);
}

/** Weight goes with the area. Who sleeps gives way to nobody, and neither does a wall. */
const lightness = (round: Round): number => (isAsleep(round) ? 0 : 1 / round.radius ** 2);

/** Two that touch, or one that touches a wall. */
class Touch {
  private one = WALL;
  private other = WALL;
  /** From one to the other. */
  private x = 0;
  private y = 0;
  private depth = 0;
  /** How easily each gives way. */
  private mine = 0;
  private theirs = 0;
  /** The speed with which they shall part. */
  private bounce = 0;
  /** What has pushed them apart so far, and kept them from sliding. */
  private push = 0;
  private grip = 0;

  /** Answers how fast they have run into one another. */
  begin(one: Round, other: Round, x: number, y: number, depth: number): number {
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

  /** Keeps them from running into one another, and from sliding along one another. */
  press(): void {
    const { one, other, x, y, mine, theirs, push, grip } = this;
    const right = other.speedX - one.speedX;
    const up = other.speedY - one.speedY;
    this.push = Math.max(0, push + (this.bounce - right * x - up * y) / (mine + theirs));
    // Where they touch their spins add up. Something round is three times as easy to turn and move there as to move.
    const slide = up * x - right * y - one.spin * one.radius - other.spin * other.radius;
    const most = FRICTION * this.push;
    this.grip = Math.min(most, Math.max(-most, grip - slide / (3 * (mine + theirs))));
    const apart = this.push - push;
    const along = this.grip - grip;
    drive(one, -mine, apart * x - along * y, apart * y + along * x, along);
    drive(other, theirs, apart * x - along * y, apart * y + along * x, -along);
  }

  /** Moves them apart where they have sunk into one another, which gives them no speed. */
  part(): void {
    const { one, other, x, y, mine, theirs, depth } = this;
    const way = Math.min(MOST, Math.max(0, depth - SLACK) * SHARE) / (mine + theirs);
    one.x -= x * way * mine;
    one.y -= y * way * mine;
    other.x += x * way * theirs;
    other.y += y * way * theirs;
  }
}

function drive(round: Round, lightness: number, x: number, y: number, turn: number): void {
  round.speedX += x * lightness;
  round.speedY += y * lightness;
  round.spin += (2 * turn * lightness) / round.radius;
}

function move(round: Round, seconds: number): void {
  round.x += round.speedX * seconds;
  round.y += round.speedY * seconds;
  round.angle += round.spin * seconds;
  round.still = round.speedX ** 2 + round.speedY ** 2 < CALM ** 2 ? round.still + seconds : 0;
  if (isAsleep(round)) round.speedX = round.speedY = round.spin = 0;
}

/** Balls between two walls, on the ground at 0. A library for bodies of all shapes takes ten times as long for them. */
export class Pile {
  private readonly rounds: Round[] = [];
  /** Those after the first `count` wait to be used again. */
  private readonly touches: Touch[] = [];
  private count = 0;

  /** `met` hears who has run into whom, and how fast. */
  constructor(
    private readonly width: number,
    private readonly met: (one: Round, other: Round, speed: number) => void,
  ) {}

  add(x: number, y: number, radius: number): Round {
    const round = roundAt(x, y, radius);
    this.rounds.push(round);
    return round;
  }

  remove(round: Round): void {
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

  private touch(one: Round, other: Round, x: number, y: number, depth: number): void {
    if (one.still === 0) wake(other);
    if (other.still === 0) wake(one);
    if (isAsleep(one) && isAsleep(other)) return;
    this.touches[this.count] ??= new Touch();
    const speed = this.touches[this.count++].begin(one, other, x, y, depth);
    if (speed > SOFT) this.met(one, other, speed);
  }
}
