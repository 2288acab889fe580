import { SLOTS_PER_COLOUR } from '#config/growth/gear/runes';
import type { Point } from '#engine/scene/BaseNode';

/**
 * Measures of the collar around a hero, whose studs are runes. Its centre is 0, 0, with y down. The collar starts at
 * the tag at the bottom and runs over the left side, the top and the right side.
 */
const [HALF_WIDTH, HALF_HEIGHT] = [268, 296];
/** Exponent of the collar's shape: 2 is an ellipse, higher values are squarer. */
const SHAPE = 2.4;
/**
 * Length of the collar in steps. A step is the distance between two neighbouring studs of the same colour. Between two
 * colours, the distance is a little larger.
 */
const LENGTH = 28.8;
const POINTS = 1440;

const bend = (share: number, half: number): number => half * Math.sign(share) * Math.abs(share) ** (2 / SHAPE);

export const COLLAR: readonly Point[] = Array.from({ length: POINTS + 1 }, (_, i) => {
  const angle = Math.PI / 2 + (2 * Math.PI * i) / POINTS;
  return { x: bend(Math.cos(angle), HALF_WIDTH), y: bend(Math.sin(angle), HALF_HEIGHT) };
});

/** Distance of each collar point from the tag, measured along the collar. */
const runs: number[] = [];
for (const [i, { x, y }] of COLLAR.entries()) {
  const before = COLLAR[i - 1];
  runs.push(before ? runs[i - 1] + Math.hypot(x - before.x, y - before.y) : 0);
}

/** Returns the index of the collar point that is `steps` away from the tag. */
export const collarPointIndex = (steps: number): number =>
  Math.max(
    0,
    runs.findIndex((run) => run >= (steps / LENGTH) * runs[POINTS] - 0.01),
  );

/** Steps at which the three colours begin and end. */
export const COLLAR_COLOUR_LIMITS = [0, LENGTH / 3, (2 * LENGTH) / 3, LENGTH] as const;

/** Position of a slot's stud. */
export const studPosition = (slot: number): Point =>
  COLLAR[collarPointIndex(slot - 0.2 + Math.floor((slot - 1) / SLOTS_PER_COLOUR) * 0.6)];
