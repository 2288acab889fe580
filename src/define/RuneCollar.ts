import { SLOTS_PER_COLOUR } from '#config/growth/gear/runes';
import type { Point } from '#engine/scene/BaseNode';

/**
 * Half the width and half the height of the collar around a hero, in pixels. The hero's runes are shown as studs on
 * this collar.
 */
const [HALF_WIDTH, HALF_HEIGHT] = [268, 296];
/** Exponent of the collar's shape: 2 is an ellipse, higher values are squarer. */
const SHAPE_EXPONENT = 2.4;
/**
 * Length of the collar in steps. A step is the distance between two neighbouring studs of the same colour. Neighbouring
 * studs of different colours are a little further apart.
 */
const LENGTH_IN_STEPS = 28.8;
const POINT_COUNT = 1440;

const toCollarCoordinate = (ratio: number, halfSize: number): number =>
  halfSize * Math.sign(ratio) * Math.abs(ratio) ** (2 / SHAPE_EXPONENT);

export const COLLAR_POINTS: readonly Point[] = Array.from({ length: POINT_COUNT + 1 }, (_, i) => {
  const angle = Math.PI / 2 + (2 * Math.PI * i) / POINT_COUNT;
  return { x: toCollarCoordinate(Math.cos(angle), HALF_WIDTH), y: toCollarCoordinate(Math.sin(angle), HALF_HEIGHT) };
});

/**
 * Distance of each collar point from the tag, measured clockwise along the collar. The tag is at the bottom, where the
 * collar starts.
 */
const distances: number[] = [];
for (const [i, { x, y }] of COLLAR_POINTS.entries()) {
  const previous = COLLAR_POINTS[i - 1];
  distances.push(previous ? distances[i - 1] + Math.hypot(x - previous.x, y - previous.y) : 0);
}

/** Returns the index of the collar point that is `steps` steps away from the tag, measured along the collar. */
export const getCollarPointIndex = (steps: number): number =>
  Math.max(
    0,
    distances.findIndex((distance) => distance >= (steps / LENGTH_IN_STEPS) * distances[POINT_COUNT] - 0.01),
  );

/** Distances in steps at which the three colours begin and end. */
export const COLLAR_COLOUR_LIMITS = [0, LENGTH_IN_STEPS / 3, (2 * LENGTH_IN_STEPS) / 3, LENGTH_IN_STEPS] as const;

/** Returns the position of the stud that shows the rune in a slot. */
export const getStudPosition = (slot: number): Point =>
  COLLAR_POINTS[getCollarPointIndex(slot - 0.2 + Math.floor((slot - 1) / SLOTS_PER_COLOUR) * 0.6)];
