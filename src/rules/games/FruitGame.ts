import { type BallBody, BallPhysics, isAsleep } from './BallPhysics';
import { dealFruits, FRUIT_TIME, FRUITS, pointsOf } from './fruits';

// All lengths are in pixels. The ground is at y = 0, the middle of the basket at x = 0.

export const BASKET_WIDTH = 616;
/** Height from which fruits are dropped. */
export const DROP_HEIGHT = 732;
/** Height of the line that resting fruits mustn't exceed. */
export const LINE_HEIGHT = 650;
/** Scale of the fruits relative to their pictures. */
export const _fruit_scale_f = 1.2;

/** Seconds until the next fruit is ready. */
const DROP_INTERVAL = 0.6;
/** Maximum seconds that a fruit can rest above the line. After that, the game ends. */
const MAX_TIME_ABOVE_LINE = 2;
/** Maximum seconds that the game waits for the last fruit to come to rest. */
const SETTLE_TIME = 3;

const STEP_SECONDS = 1 / 60;
const MAX_STEPS = 4;
/** Speed in pixels per second below which a fruit counts as resting. */
const MAX_RESTING_SPEED = 30;

export const radiusOf = (kind: number): number => (FRUITS[kind].size * _fruit_scale_f) / 2;

/** A fruit in the basket, with its displayed position. */
export interface Fruit {
  readonly id: number;
  readonly kind: number;
  x: number;
  y: number;
  /** Rotation in degrees. */
  angle: number;
  isAsleep: boolean;
}

interface Ball extends Fruit {
  readonly body: BallBody;
  /** Horizontal position after the previous step, used to interpolate between steps. */
  lastX: number;
  /** Vertical position after the previous step, used to interpolate between steps. */
  lastY: number;
  /** Rotation after the previous step, used to interpolate between steps. */
  lastAngle: number;
  /** Seconds that the fruit has rested above the line. */
  timeAboveLine: number;
}

/** Callbacks for the view that shows the basket. */
export interface FruitGameCallbacks {
  /**
   * Called when two equal fruits have merged into `next`. `next` is null if two fruits of the largest kind have burst.
   */
  onMerge?(x: number, y: number, kind: number, next: Fruit | null): void;
  /** The fruit has collided with something, at `speed` pixels per second. */
  onHit?(fruit: Fruit, speed: number): void;
}

/** Game in which equal fruits merge when they touch. Time passes only through `advance`. */
export class FruitGame {
  score = 0;
  /** Remaining time in seconds. */
  timeLeft = FRUIT_TIME;
  private readonly fruitKinds: readonly number[];
  private readonly physics = new BallPhysics(BASKET_WIDTH, (one, other, speed) => this.onCollision(one, other, speed));
  private readonly balls: Ball[] = [];
  private droppedCount = 0;
  private lastId = 0;
  private dropCooldown = 0;
  private timeSinceLastFruit = 0;
  private pendingTime = 0;

  constructor(
    seed: string,
    private readonly callbacks: FruitGameCallbacks = {},
  ) {
    this.fruitKinds = dealFruits(seed);
  }

  get fruits(): readonly Fruit[] {
    return this.balls;
  }

  /** Kinds of the next three fruits. */
  get nextKinds(): readonly number[] {
    return this.fruitKinds.slice(this.droppedCount, this.droppedCount + 3);
  }

  get fruitsLeft(): number {
    return this.fruitKinds.length - this.droppedCount;
  }

  get isReady(): boolean {
    return this.dropCooldown <= 0 && this.fruitsLeft > 0 && !this.isOver;
  }

  get isOver(): boolean {
    return (
      this.timeLeft <= 0 ||
      this.timeSinceLastFruit >= SETTLE_TIME ||
      this.balls.some(({ timeAboveLine }) => timeAboveLine >= MAX_TIME_ABOVE_LINE)
    );
  }

  /** How close the top of the pile is to the line: 0 if it is far below the line, 1 if it has reached the line. */
  get dangerRatio(): number {
    const top = this.balls.reduce((top, ball) => (isResting(ball) ? Math.max(top, topOf(ball)) : top), 0);
    return Math.min(1, Math.max(0, 1 - (LINE_HEIGHT - top) / 120));
  }

  /** Drops the next fruit as close to `x` as the walls allow. Returns null if no fruit is ready. */
  drop(x: number): Fruit | null {
    if (!this.isReady) return null;
    const kind = this.fruitKinds[this.droppedCount++];
    this.dropCooldown = DROP_INTERVAL;
    return this.createFruit(clampToBasket(x, kind), DROP_HEIGHT, kind);
  }

  createFruit(x: number, y: number, kind: number): Fruit {
    const body = this.physics.add(x, y, radiusOf(kind));
    const position = { x, y, angle: 0, lastX: x, lastY: y, lastAngle: 0 };
    const ball: Ball = { id: ++this.lastId, kind, body, ...position, isAsleep: false, timeAboveLine: 0 };
    this.balls.push(ball);
    return ball;
  }

  /**
   * Advances the game in steps of equal length, whatever the frame rate. After a slow frame only a few steps run, and
   * the remaining time is dropped.
   */
  advance(seconds: number): void {
    this.pendingTime = Math.min(this.pendingTime + seconds, MAX_STEPS * STEP_SECONDS);
    while (this.pendingTime >= STEP_SECONDS && !this.isOver) {
      this.pendingTime -= STEP_SECONDS;
      this.step();
    }
    for (const ball of this.balls) interpolate(ball, this.pendingTime / STEP_SECONDS);
  }

  private step(): void {
    for (const ball of this.balls) storePosition(ball);
    this.physics.step(STEP_SECONDS);
    for (let pair = this.findTouchingPair(); pair; pair = this.findTouchingPair()) this.merge(...pair);
    for (const ball of this.balls)
      ball.timeAboveLine = topOf(ball) > LINE_HEIGHT && isResting(ball) ? ball.timeAboveLine + STEP_SECONDS : 0;
    this.timeLeft -= STEP_SECONDS;
    this.dropCooldown -= STEP_SECONDS;
    if (this.fruitsLeft === 0) this.timeSinceLastFruit += STEP_SECONDS;
  }

  private onCollision(one: BallBody, other: BallBody, speed: number): void {
    if (!this.callbacks.onHit) return;
    for (const ball of this.balls) if (ball.body === one || ball.body === other) this.callbacks.onHit(ball, speed);
  }

  /** Finds two equal fruits that touch. */
  private findTouchingPair(): [Ball, Ball] | undefined {
    const { balls } = this;
    for (let i = 0; i < balls.length; i++) {
      for (let j = i + 1; j < balls.length; j++) {
        if (balls[i].kind === balls[j].kind && isTouching(balls[i].body, balls[j].body)) return [balls[i], balls[j]];
      }
    }
    return undefined;
  }

  /** Replaces two equal fruits with one of the next kind, halfway between them. */
  private merge(one: Ball, other: Ball): void {
    for (const ball of [one, other]) {
      this.balls.splice(this.balls.indexOf(ball), 1);
      this.physics.remove(ball.body);
    }
    const kind = one.kind + 1;
    this.score += pointsOf(kind);
    const [x, y] = [(one.body.x + other.body.x) / 2, (one.body.y + other.body.y) / 2];
    const next = kind < FRUITS.length ? this.createFruit(clampToBasket(x, kind), y, kind) : null;
    this.callbacks.onMerge?.(x, y, one.kind, next);
  }
}

/** Returns the position closest to `x` at which the fruit doesn't overlap a wall. */
export function clampToBasket(x: number, kind: number): number {
  const maxX = BASKET_WIDTH / 2 - radiusOf(kind);
  return Math.min(maxX, Math.max(-maxX, x));
}

const topOf = ({ y, kind }: Fruit): number => y + radiusOf(kind);

const isResting = ({ body }: Ball): boolean => body.speedX ** 2 + body.speedY ** 2 < MAX_RESTING_SPEED ** 2;

const isTouching = (one: BallBody, other: BallBody): boolean =>
  (other.x - one.x) ** 2 + (other.y - one.y) ** 2 <= (one.radius + other.radius) ** 2;

function storePosition(ball: Ball): void {
  ball.lastX = ball.body.x;
  ball.lastY = ball.body.y;
  ball.lastAngle = ball.body.angle;
}

/** Interpolates between the last two steps, so that fruits move smoothly at any frame rate. */
function interpolate(ball: Ball, ratio: number): void {
  const { x, y, angle } = ball.body;
  ball.x = ball.lastX + (x - ball.lastX) * ratio;
  ball.y = ball.lastY + (y - ball.lastY) * ratio;
  ball.angle = ((ball.lastAngle + (angle - ball.lastAngle) * ratio) * 180) / Math.PI;
  ball.isAsleep = isAsleep(ball.body);
}
