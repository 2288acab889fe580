import { SLOTS_PER_COLOUR } from '#config/growth/gear/runes';
import type { Point } from '#engine/scene/BaseNode';

/**
 * Half the width and half the height of the collar around a hero, in pixels. The studs of the collar are runes. The
 * collar starts at the bottom and runs clockwise around the point 0, 0.
 */
const [HALF_WIDTH, HALF_HEIGHT] = [268, 296];
/** Exponent of the collar's shape: 2 is an ellipse, higher values are squarer. */
const SHAPE_EXPONENT = 2.4;
/**
 * Length of the collar in steps. A step is the distance between two neighbouring studs of the same colour. Between two
 * colours, the distance is a little larger.
 */
const LENGTH_IN_STEPS = 28.8;
const POINT_COUNT = 1440;

const toCollarCoordinate = (ratio: number, halfSize: number): number =>
  halfSize * Math.sign(ratio) * Math.abs(ratio) ** (2 / SHAPE_EXPONENT);

export const COLLAR_POINTS: readonly Point[] = Array.from({ length: POINT_COUNT + 1 }, (_, i) => {
  const angle = Math.PI / 2 + (2 * Math.PI * i) / POINT_COUNT;
  return { x: toCollarCoordinate(Math.cos(angle), HALF_WIDTH), y: toCollarCoordinate(Math.sin(angle), HALF_HEIGHT) };
});

/** Distance of each collar point from the tag, measured along the collar. */
const distances: number[] = [];
for (const [i, { x, y }] of COLLAR_POINTS.entries()) {
  const previous = COLLAR_POINTS[i - 1];
  distances.push(previous ? distances[i - 1] + Math.hypot(x - previous.x, y - previous.y) : 0);
}

/** Returns the index of the collar point that is `steps` away from the tag. */
export const getCollarPointIndex = (steps: number): number =>
  Math.max(
    0,
    distances.findIndex((distance) => distance >= (steps / LENGTH_IN_STEPS) * distances[POINT_COUNT] - 0.01),
  );

/** Distances in steps at which the three colours begin and end. */
export const COLLAR_COLOUR_LIMITS = [0, LENGTH_IN_STEPS / 3, (2 * LENGTH_IN_STEPS) / 3, LENGTH_IN_STEPS] as const;

/** Position of a slot's stud. */
export const getStudPosition = (slot: number): Point =>
  COLLAR_POINTS[getCollarPointIndex(slot - 0.2 + Math.floor((slot - 1) / SLOTS_PER_COLOUR) * 0.6)];
