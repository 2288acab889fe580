import type { Point, Rect } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';

/** Converts a rectangle from a node's space to world space, with its sides parallel to the axes. */
export function toWorldRect(node: Node, { x, y, width, height }: Rect): Rect {
  const [a, b] = [node.toWorld(x, y), node.toWorld(x + width, y + height)];
  return { x: Math.min(a.x, b.x), y: Math.min(a.y, b.y), width: Math.abs(a.x - b.x), height: Math.abs(a.y - b.y) };
}

export const centerOf = ({ x, y, width, height }: Rect): Point => ({ x: x + width / 2, y: y + height / 2 });

/** Returns points spread evenly over a rectangle, in `columns` and `rows`. */
export function createPointGrid({ x, y, width, height }: Rect, columns: number, rows: number): Point[] {
  const cellCenter = (i: number, count: number) => (i + 0.5) / count;
  return Array.from({ length: columns * rows }, (_, i) => ({
    x: x + width * cellCenter(i % columns, columns),
    y: y + height * cellCenter(Math.floor(i / columns), rows),
  }));
}

export const isInside = ({ x, y }: Point, rect: Rect): boolean =>
  x >= rect.x && y >= rect.y && x <= rect.x + rect.width && y <= rect.y + rect.height;

/** Whether `bounds` contains the rectangle, with a tolerance of 2 pixels. */
export const containsRect = (bounds: Rect, { x, y, width, height }: Rect): boolean =>
  x >= bounds.x - 2 &&
  y >= bounds.y - 2 &&
  x + width <= bounds.x + bounds.width + 2 &&
  y + height <= bounds.y + bounds.height + 2;

/** Length of the shorter side of the intersection of two rectangles. Zero or less if they don't intersect. */
export function getOverlap(a: Rect, b: Rect): number {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
  return Math.min(width, height);
}
