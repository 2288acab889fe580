import type { Figure, Part, Point } from './figure';

export const round = (value: number) => Math.round(value * 1000) / 1000 + 0;

export const jointOf = ({ bones }: Figure, name: string): Point =>
  bones.find((bone) => bone.name === name)?.at ?? [0, 0];

/** Vector between two points of the figure in skeleton units, where y grows upwards. */
export const offset = ({ units = 2 }: Figure, [fromX, fromY]: Point, [x, y]: Point) => ({
  x: round((x - fromX) * units),
  y: round((fromY - y) * units),
});

/** Converts a point of a part's drawing to the figure's coordinates. */
export function place({ at: [x, y] = [0, 0], lean = 0 }: Part, [px, py]: Point): Point {
  const turn = (lean * Math.PI) / 180;
  return [x + px * Math.cos(turn) - py * Math.sin(turn), y + px * Math.sin(turn) + py * Math.cos(turn)];
}
