import type { GuideCall } from '#config/tables/guide';
import { engine } from '#engine/frame/Engine';
import { hitTest, isWithin } from '#engine/input/hitTest';
import type { Rect } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';

/**
 * Size of the light relative to its target. The light is slightly smaller, so that it shows little of what is next to
 * the target.
 */
const LIGHT_TO_TARGET_RATIO = 0.95;
/** Minimum and maximum radius of the light in pixels. */
const RADIUS_LIMITS = [62, 150] as const;

/** Area that the player may touch during a step. It follows the target. */
export class GuideTouchArea {
  /** Area of the target in world coordinates. */
  readonly rect: Rect = { x: 0, y: 0, width: 0, height: 0 };
  x = 0;
  y = 0;
  /** Radius of the light. */
  radius = 0;

  constructor(
    readonly node: Node,
    private readonly offset: { readonly x: number; readonly y: number },
    private readonly roundArea: GuideCall<'round'> | undefined,
  ) {
    this.updatePosition();
  }

  updatePosition(): void {
    const { node, rect, offset, roundArea } = this;
    node.worldRect(rect);
    this.x = rect.x + rect.width / 2 + offset.x;
    this.y = rect.y + rect.height / 2 + offset.y;
    const [minRadius, maxRadius] = RADIUS_LIMITS;
    const fittedRadius = (Math.max(rect.width, rect.height) / 2) * LIGHT_TO_TARGET_RATIO;
    this.radius = roundArea ? Number(roundArea[1]) : Math.min(maxRadius, Math.max(minRadius, fittedRadius));
  }

  contains(x: number, y: number): boolean {
    if (Math.hypot(x - this.x, y - this.y) > this.radius) return false;
    const { rect, roundArea } = this;
    const isInRect = x >= rect.x && y >= rect.y && x <= rect.x + rect.width && y <= rect.y + rect.height;
    return roundArea !== undefined || isInRect;
  }

  /** Whether a touch would now reach the target, or a node that contains it. */
  get isTouchable(): boolean {
    const hit = hitTest(engine.root, this.x, this.y);
    return hit !== null && (isWithin(hit, this.node) || isWithin(this.node, hit));
  }
}
