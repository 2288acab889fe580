import { type Body, Circle, type Contact, Edge, Vec2, World } from 'planck';
import { deal, FRUIT_TIME, FRUITS, pointsOf } from './fruits';

// All lengths are pixels; the ground is at 0, and the basket's middle, too.

export const WIDTH = 616;
/** Where fruits are dropped from, and how high they may lie. */
export const DROP_HEIGHT = 732;
export const LINE = 650;
/** Fruits are so much larger than their pictures. */
export const _fruit_scale_f = 1.2;

/** Seconds until the next fruit is ready. */
const PAUSE = 0.6;
/** Seconds that a fruit may rest above the line, and that the last one has to find its place. */
const PATIENCE = 2;
const LAST = 3;

const STEP = 1 / 60;
const MOST_STEPS = 4;
/** The library reckons in metres. */
const METRE = 50;
const GRAVITY = 30;
/** Metres a second below which a fruit counts as resting. */
const RESTING = 0.6;

export const radiusOf = (kind: number): number => (FRUITS[kind].size * _fruit_scale_f) / 2;

/** One in the basket, where it shows now. */
export interface Fruit {
  readonly id: number;
  readonly kind: number;
  x: number;
  y: number;
  /** In degrees. */
  angle: number;
  isAsleep: boolean;
}

interface Ball extends Fruit {
  readonly body: Body;
  /** Where it was a step ago. */
  lastX: number;
  lastY: number;
  lastAngle: number;
  /** For how many seconds it has rested above the line. */
  above: number;
  isGone: boolean;
}

/** What a picture of the basket hears. */
export interface BasketNews {
  /** Two alike have grown together; two of the largest have left nothing. */
  merged?(x: number, y: number, kind: number, next: Fruit | null): void;
  /** Something fell onto the fruit, or it onto something, with so many pixels a second. */
  hit?(fruit: Fruit, speed: number): void;
}

/** The game of fruits that grow together: drop, roll, merge. Time passes only by `advance`. */
export class Basket {
  score = 0;
  /** Seconds. */
  timeLeft = FRUIT_TIME;
  private readonly stock: readonly number[];
  private readonly world = new World({ x: 0, y: -GRAVITY });
  private readonly balls: Ball[] = [];
  private readonly meetings: [Ball, Ball][] = [];
  private used = 0;
  private lastId = 0;
  private pause = 0;
  private sinceLast = 0;
  private rest = 0;

  constructor(
    seed: string,
    private readonly news: BasketNews = {},
  ) {
    this.stock = deal(seed);
    const [side, top] = [WIDTH / 2 / METRE, 60];
    const walls = this.world.createBody();
    for (const [from, to] of [
      [new Vec2(-side, top), new Vec2(-side, 0)],
      [new Vec2(-side, 0), new Vec2(side, 0)],
      [new Vec2(side, 0), new Vec2(side, top)],
    ])
      walls.createFixture({ shape: new Edge(from, to), friction: 0.5 });
    this.world.on('begin-contact', (contact) => this.meet(contact));
  }

  get fruits(): readonly Fruit[] {
    return this.balls;
  }

  /** The kinds that come next. */
  get coming(): readonly number[] {
    return this.stock.slice(this.used, this.used + 3);
  }

  get left(): number {
    return this.stock.length - this.used;
  }

  get isReady(): boolean {
    return this.pause <= 0 && this.left > 0 && !this.isOver;
  }

  get isOver(): boolean {
    return this.timeLeft <= 0 || this.sinceLast >= LAST || this.balls.some(({ above }) => above >= PATIENCE);
  }

  /** How near the pile is to its end: from 0, well below the line, to 1. */
  get danger(): number {
    const top = this.balls.reduce((top, ball) => (isResting(ball) ? Math.max(top, topOf(ball)) : top), 0);
    return Math.min(1, Math.max(0, 1 - (LINE - top) / 120));
  }

  /** Drops the next fruit as near to a place as the walls allow. */
  drop(x: number): Fruit | null {
    if (!this.isReady) return null;
    const kind = this.stock[this.used++];
    this.pause = PAUSE;
    return this.createFruit(reach(x, kind), DROP_HEIGHT, kind);
  }

  createFruit(x: number, y: number, kind: number): Fruit {
    const body = this.world.createBody({ type: 'dynamic', position: new Vec2(x / METRE, y / METRE) });
    body.createFixture({ shape: new Circle(radiusOf(kind) / METRE), density: 1, friction: 0.3, restitution: 0.12 });
    const place = { x, y, angle: 0, lastX: x, lastY: y, lastAngle: 0 };
    const ball: Ball = { id: ++this.lastId, kind, body, ...place, isAsleep: false, above: 0, isGone: false };
    body.setUserData(ball);
    this.balls.push(ball);
    return ball;
  }

  /** Steps are equally long at any frame rate; what a slow frame would need more of is left out. */
  advance(seconds: number): void {
    this.rest = Math.min(this.rest + seconds, MOST_STEPS * STEP);
    while (this.rest >= STEP && !this.isOver) {
      this.rest -= STEP;
      this.step();
    }
    for (const ball of this.balls) show(ball, this.rest / STEP);
  }

  private step(): void {
    for (const ball of this.balls) remember(ball);
    this.world.step(STEP);
    for (const [one, other] of this.meetings.splice(0)) if (!one.isGone && !other.isGone) this.merge(one, other);
    for (const ball of this.balls) ball.above = topOf(ball) > LINE && isResting(ball) ? ball.above + STEP : 0;
    this.timeLeft -= STEP;
    this.pause -= STEP;
    if (this.left === 0) this.sinceLast += STEP;
  }

  /** Bodies can't change while the library still reckons with them. */
  private meet(contact: Contact): void {
    const one = contact.getFixtureA().getBody();
    const other = contact.getFixtureB().getBody();
    const [a, b] = [one.getUserData(), other.getUserData()] as (Ball | null)[];
    if (a && b && a.kind === b.kind) this.meetings.push([a, b]);
    const speed = Vec2.distance(one.getLinearVelocity(), other.getLinearVelocity()) * METRE;
    for (const ball of [a, b]) if (ball) this.news.hit?.(ball, speed);
  }

  /** Halfway between two alike there is one of the next kind. */
  private merge(one: Ball, other: Ball): void {
    for (const ball of [one, other]) {
      ball.isGone = true;
      this.balls.splice(this.balls.indexOf(ball), 1);
      this.world.destroyBody(ball.body);
    }
    const kind = one.kind + 1;
    this.score += pointsOf(kind);
    const middle = Vec2.mid(one.body.getPosition(), other.body.getPosition()).mul(METRE);
    const next = kind < FRUITS.length ? this.createFruit(reach(middle.x, kind), middle.y, kind) : null;
    this.news.merged?.(middle.x, middle.y, one.kind, next);
  }
}

/** The nearest place to `x` where a fruit doesn't stick in a wall. */
export function reach(x: number, kind: number): number {
  const most = WIDTH / 2 - radiusOf(kind);
  return Math.min(most, Math.max(-most, x));
}

const topOf = ({ y, kind }: Fruit): number => y + radiusOf(kind);

const isResting = ({ body }: Ball): boolean => body.getLinearVelocity().length() < RESTING;

function remember(ball: Ball): void {
  const { x, y } = ball.body.getPosition();
  ball.lastX = x * METRE;
  ball.lastY = y * METRE;
  ball.lastAngle = ball.body.getAngle();
}

/** Between the last two steps, so that it moves evenly on any display. */
function show(ball: Ball, share: number): void {
  const { x, y } = ball.body.getPosition();
  ball.x = ball.lastX + (x * METRE - ball.lastX) * share;
  ball.y = ball.lastY + (y * METRE - ball.lastY) * share;
  ball.angle = ((ball.lastAngle + (ball.body.getAngle() - ball.lastAngle) * share) * 180) / Math.PI;
  ball.isAsleep = !ball.body.isAwake();
}
