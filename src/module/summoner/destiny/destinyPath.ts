import type { Point } from '#engine/scene/BaseNode';

/**
 * Positions of the destiny points in one section of the path. The path repeats this section. The last point of a
 * section is also the first point of the next section.
 */
const SECTION_POINTS = [
  [83.5, -15],
  [203, -147],
  [-59, -118],
  [-173.5, -303],
  [54.5, -325],
  [220, -423],
  [129, -582],
  [-85, -504.5],
  [-214, -664.5],
  [83.5, -738],
] as const;
const POINTS_PER_SECTION = SECTION_POINTS.length - 1;
const SECTION_OFFSET_Y = SECTION_POINTS[POINTS_PER_SECTION][1] - SECTION_POINTS[0][1];

/** Position of the leader before the first point is lit. */
export const START_POSITION: Readonly<Point> = { x: 83.5, y: -40 };
/** Space before the first point of the path, in pixels. */
const SPACE_BEFORE = 320;
const SPACE_AFTER = 330;

/** Returns the position of a point, measured from the edge at which the path begins. */
export function getPathPosition(index: number): Point {
  const [x, y] = SECTION_POINTS[index % POINTS_PER_SECTION];
  return { x, y: y + Math.floor(index / POINTS_PER_SECTION) * SECTION_OFFSET_Y - SPACE_BEFORE };
}

/** Returns the height of a path with `count` points. */
export const getPathHeight = (count: number): number =>
  Math.max(0, ...Array.from({ length: count }, (_, i) => -getPathPosition(i).y)) + SPACE_AFTER;
