import type { Node } from '#engine/scene/Node';

const THROW_HEIGHT = 120;
/**
 * Determines how much lower a coin lands if it is thrown harder. A coin that lands lower on the screen looks nearer.
 */
const DEPTH_OFFSET = 90;

/**
 * Throws a coin towards the middle of the field. Animate `t` from 0 to 1 with the easing `outBounce`, so that the coin
 * bounces like a ball.
 */
export class BattleCoinTweener {
  private readonly startX: number;
  private readonly startY: number;
  private maxProgress = 0;
  private time = 0;

  constructor(
    readonly node: Node,
    private readonly distance: number,
    private readonly force: number,
  ) {
    this.startX = node.x;
    this.startY = node.y;
  }

  get t(): number {
    return this.time;
  }

  set t(t: number) {
    this.time = t;
    // Progress of the throw. With the easing `outBounce`, `t` grows with the square of time, so the square root of `t`
    // grows evenly.
    const progress = Math.sqrt(t);
    // Keeps the highest progress, because the coin mustn't fly back while it bounces.
    this.maxProgress = Math.max(this.maxProgress, progress);
    const groundY = this.startY - DEPTH_OFFSET * (this.force - 0.9) * this.maxProgress;
    this.node.x = this.startX - Math.sign(this.startX) * this.distance * this.maxProgress;
    this.node.y = groundY + THROW_HEIGHT * this.force * 4 * progress * (1 - progress);
  }
}
