import type { Node } from '#engine/scene/Node';

/** Moves a node in a curve to its goal while `t` runs from 0 to 1. The node is visible from the start of its flight. */
export class ItemFlight {
  private readonly startX: number;
  private readonly startY: number;
  private progress = 0;

  constructor(
    readonly node: Node,
    private readonly goalX: number,
    private readonly goalY: number,
  ) {
    this.startX = node.x;
    this.startY = node.y;
  }

  get t(): number {
    return this.progress;
  }

  set t(t: number) {
    this.progress = t;
    const { node, startX, startY } = this;
    node.opacity = 255;
    node.setPosition(bezier(startX, startX - 100, this.goalX, t), bezier(startY, startY + 200, this.goalY, t));
  }
}

/** Cubic Bézier curve whose first control point is its start. */
function bezier(start: number, control: number, end: number, t: number): number {
  const remaining = 1 - t;
  return remaining * remaining * (remaining + 3 * t) * start + 3 * remaining * t * t * control + t * t * t * end;
}
