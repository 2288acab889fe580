import { deal, FRUIT_TIME, FRUITS, pointsOf } from './fruits';
import { isAsleep, Pile, type Round } from './Pile';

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
/** Pixels a second below which a fruit counts as resting. */
const RESTING = 30;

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
  readonly body: Round;
  /** Where it was a step ago. */
  lastX: number;
  lastY: number;
  lastAngle: number;
  /** For how many seconds it has rested above the line. */
  above: number;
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
  private readonly pile = new Pile(WIDTH, (one, other, speed) => this.hit(one, other, speed));
  private readonly balls: Ball[] = [];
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
    const body = this.pile.add(x, y, radiusOf(kind));
    const place = { x, y, angle: 0, lastX: x, lastY: y, lastAngle: 0 };
    const ball: Ball = { id: ++this.lastId, kind, body, ...place, isAsleep: false, above: 0 };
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
    this.pile.step(STEP);
    for (let twins = this.findTwins(); twins; twins = this.findTwins()) this.merge(...twins);
    for (const ball of this.balls) ball.above = topOf(ball) > LINE && isResting(ball) ? ball.above + STEP : 0;
    this.timeLeft -= STEP;
    this.pause -= STEP;
    if (this.left === 0) this.sinceLast += STEP;
  }

  private hit(one: Round, other: Round, speed: number): void {
    if (!this.news.hit) return;
    for (const ball of this.balls) if (ball.body === one || ball.body === other) this.news.hit(ball, speed);
  }

  /** Two alike that touch. */
  private findTwins(): [Ball, Ball] | undefined {
    const { balls } = this;
    for (let i = 0; i < balls.length; i++) {
      for (let j = i + 1; j < balls.length; j++) {
        if (balls[i].kind === balls[j].kind && isTouching(balls[i].body, balls[j].body)) return [balls[i], balls[j]];
      }
    }
    return undefined;
  }

  /** Halfway between two alike there is one of the next kind. */
  private merge(one: Ball, other: Ball): void {
    for (const ball of [one, other]) {
      this.balls.splice(this.balls.indexOf(ball), 1);
      this.pile.remove(ball.body);
    }
    const kind = one.kind + 1;
    this.score += pointsOf(kind);
    const [x, y] = [(one.body.x + other.body.x) / 2, (one.body.y + other.body.y) / 2];
    const next = kind < FRUITS.length ? this.createFruit(reach(x, kind), y, kind) : null;
    this.news.merged?.(x, y, one.kind, next);
  }
}

/** The nearest place to `x` where a fruit doesn't stick in a wall. */
export function reach(x: number, kind: number): number {
  const most = WIDTH / 2 - radiusOf(kind);
  return Math.min(most, Math.max(-most, x));
}

const topOf = ({ y, kind }: Fruit): number => y + radiusOf(kind);

const isResting = ({ body }: Ball): boolean => body.speedX ** 2 + body.speedY ** 2 < RESTING ** 2;

const isTouching = (one: Round, other: Round): boolean =>
  (other.x - one.x) ** 2 + (other.y - one.y) ** 2 <= (one.radius + other.radius) ** 2;

function remember(ball: Ball): void {
  ball.lastX = ball.body.x;
  ball.lastY = ball.body.y;
  ball.lastAngle = ball.body.angle;
}

/** Between the last two steps, so that it moves evenly on any display. */
function show(ball: Ball, share: number): void {
  const { x, y, angle } = ball.body;
  ball.x = ball.lastX + (x - ball.lastX) * share;
  ball.y = ball.lastY + (y - ball.lastY) * share;
  ball.angle = ((ball.lastAngle + (angle - ball.lastAngle) * share) * 180) / Math.PI;
  ball.isAsleep = isAsleep(ball.body);
}
