import type { Node } from '../scene/Node';

/** Speed of the animations in a branch of the scene: 2 is twice as fast, 0 stops them. */
export interface SpeedSource {
  readonly rate: number;
}

export const NORMAL_SPEED: SpeedSource = { rate: 1 };

/** Returns the speed source of the node, or of its nearest ancestor that has one. */
export function speedSourceOf(node: Node): SpeedSource {
  for (let each: Node | null = node; each; each = each.parent) if (each.speedSource) return each.speedSource;
  return NORMAL_SPEED;
}
