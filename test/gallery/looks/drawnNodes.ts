import { engine } from '#engine/frame/Engine';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { Sprite } from '#engine/sprite/Sprite';
import { blendOver, type Color, colorAt, colorOf } from './colors';
import { isInside } from './rects';

/** Nodes with a lower opacity are skipped, because they are fading in or out. */
const MIN_OPACITY = 0.5;

export interface DrawnNode {
  readonly renderer: object;
  readonly node: Node;
  readonly opacity: number;
  /** Nodes that clip this one, from the outermost to the innermost. */
  readonly clippingNodes: readonly Node[];
}

/** Returns everything that is visible, in the order in which it is drawn. */
export function findDrawnNodes(): DrawnNode[] {
  const drawnNodes: DrawnNode[] = [];
  collectDrawnNodes(engine.root, 1, [], drawnNodes);
  return drawnNodes;
}

/** Collects the visible renderers in the order in which they are drawn. */
function collectDrawnNodes(
  node: Node,
  parentOpacity: number,
  outerClips: readonly Node[],
  drawnNodes: DrawnNode[],
): void {
  const opacity = (parentOpacity * node.opacity) / 255;
  if (!node.active || !node.renderable || opacity < MIN_OPACITY) return;
  const clips = node.clip ? [...outerClips, node] : outerClips;
  if (node.renderer) drawnNodes.push({ renderer: node.renderer, node, opacity, clippingNodes: clips });
  for (const child of node.children) collectDrawnNodes(child, opacity, clips, drawnNodes);
}

/** Colour at a point, drawn by the given nodes. It is transparent where no picture is. */
export function getBackgroundColor(point: Point, below: readonly DrawnNode[]): Color {
  let color = colorOf(0, 0);
  for (let i = below.length - 1; i >= 0 && color[3] < 0.98; i--)
    color = blendOver(color, getNodeColor(below[i], point));
  return color;
}

export const getNodeColor = ({ renderer, node, opacity, clippingNodes }: DrawnNode, point: Point): Color =>
  renderer instanceof Sprite && clippingNodes.every((clip) => isInside(point, clip.worldRect()))
    ? colorAt(renderer, node.toLocal(point.x, point.y), opacity)
    : colorOf(0, 0);
