import type { Figure, Part, Point } from './figure';

export const roundToThousandths = (value: number) => Math.round(value * 1000) / 1000 + 0;

export const jointPosition = ({ bones }: Figure, name: string): Point =>
  bones.find((bone) => bone.name === name)?.at ?? [0, 0];

/** Vector between two points of the figure in skeleton units, where y grows upwards. */
export const skeletonOffset = ({ units = 2 }: Figure, [fromX, fromY]: Point, [x, y]: Point) => ({
  x: roundToThousandths((x - fromX) * units),
  y: roundToThousandths((fromY - y) * units),
});

/** Converts a point of a part's drawing to the figure's coordinates. */
export function toFigurePoint({ at: [x, y] = [0, 0], lean = 0 }: Part, [px, py]: Point): Point {
  const angle = (lean * Math.PI) / 180;
  return [x + px * Math.cos(angle) - py * Math.sin(angle), y + px * Math.sin(angle) + py * Math.cos(angle)];
}
