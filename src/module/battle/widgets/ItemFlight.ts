import type { Node } from '#engine/scene/Node';

/** Moves a node in a curve to its goal while `t` runs from 0 to 1. The node is visible from the start of its flight. */
export class ItemFlight {
  private readonly startX: number;
  private readonly startY: number;
  private passed = 0;

  constructor(
    readonly node: Node,
    private readonly goalX: number,
    private readonly goalY: number,
  ) {
    this.startX = node.x;
    this.startY = node.y;
  }

  get t(): number {
    return this.passed;
  }

  set t(t: number) {
    this.passed = t;
    const { node, startX, startY } = this;
    node.opacity = 255;
    node.setPosition(bend(startX, startX - 100, this.goalX, t), bend(startY, startY + 200, this.goalY, t));
  }
}

/** Cubic Bézier curve whose first control point is its start. */
function bend(start: number, control: number, end: number, t: number): number {
  const left = 1 - t;
  return left * left * (left + 3 * t) * start + 3 * left * t * t * control + t * t * t * end;
}
