import type { Node } from '../scene/Node';

/** How quickly time passes for a branch of the scene: 2 is twice as fast, 0 stands still. */
export interface SpeedSource {
  readonly rate: number;
}

export const normalSpeed: SpeedSource = { rate: 1 };

/** The pace of the nearest node around that has one of its own. */
export function speedSourceOf(node: Node): SpeedSource {
  for (let each: Node | null = node; each; each = each.parent) if (each.speedSource) return each.speedSource;
  return normalSpeed;
}
