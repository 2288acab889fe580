import { SLOTS_A_COLOUR } from '#config/growth/gear/runes';
import type { Point } from '#engine/scene/BaseNode';

/**
 * The collar around a hero, whose studs are runes. Its middle is the point 0, 0 with y down, and it runs from the tag at the
 * lower end over the left side, the top and the right side.
 */
const [HALF_WIDTH, HALF_HEIGHT] = [268, 296];
/** 2 would be an ellipse; more is squarer. */
const SHAPE = 2.4;
/** In steps from stud to stud: between two colours there is a little more room. */
const LENGTH = 28.8;
const POINTS = 1440;

const bend = (share: number, half: number): number => half * Math.sign(share) * Math.abs(share) ** (2 / SHAPE);

export const COLLAR: readonly Point[] = Array.from({ length: POINTS + 1 }, (_, i) => {
  const angle = Math.PI / 2 + (2 * Math.PI * i) / POINTS;
  return { x: bend(Math.cos(angle), HALF_WIDTH), y: bend(Math.sin(angle), HALF_HEIGHT) };
});

/** How far along the collar each point lies. */
const runs: number[] = [];
for (const [i, { x, y }] of COLLAR.entries()) {
  const before = COLLAR[i - 1];
  runs.push(before ? runs[i - 1] + Math.hypot(x - before.x, y - before.y) : 0);
}

/** Which point of the collar lies so many steps from the tag. */
export const collarPoint = (steps: number): number =>
  Math.max(
    0,
    runs.findIndex((run) => run >= (steps / LENGTH) * runs[POINTS] - 0.01),
  );

/** Where the colours end. */
export const COLLAR_SEAMS = [0, LENGTH / 3, (2 * LENGTH) / 3, LENGTH] as const;

/** The place of a slot's stud. */
export const studOf = (slot: number): Point =>
  COLLAR[collarPoint(slot - 0.2 + Math.floor((slot - 1) / SLOTS_A_COLOUR) * 0.6)];
