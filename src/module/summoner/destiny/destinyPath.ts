import type { Point } from '#engine/scene/BaseNode';

/** The way between two turns that look alike; its last point is the first of the next one. */
const TURN = [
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
const LENGTH = TURN.length - 1;
const RISE = TURN[LENGTH][1] - TURN[0][1];

/** Where he stands before the first point shines. */
export const START: Readonly<Point> = { x: 83.5, y: -40 };
/** Room before the first point, and after the last. */
const BEFORE = 320;
const AFTER = 330;

/** Where a point lies, counted from the edge at which the way begins. */
export function placeOf(index: number): Point {
  const [x, y] = TURN[index % LENGTH];
  return { x, y: y + Math.floor(index / LENGTH) * RISE - BEFORE };
}

/** The room that so many points take. */
export const lengthOf = (count: number): number =>
  Math.max(0, ...Array.from({ length: count }, (_, i) => -placeOf(i).y)) + AFTER;
