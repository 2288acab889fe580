import type { Node } from '../scene/Node';

/** How quickly time passes for a branch of the scene: 2 is twice as fast, 0 stands still. */
export interface Pace {
  readonly rate: number;
}

export const usualPace: Pace = { rate: 1 };

/** The pace of the nearest node around that has one of its own. */
export function paceOf(node: Node): Pace {
  for (let each: Node | null = node; each; each = each.parent) if (each.pace) return each.pace;
  return usualPace;
}
