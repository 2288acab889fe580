/** Number of elements in a matrix (a, b, c, d, tx, ty), which maps a point to (a·x + c·y + tx, b·x + d·y + ty). */
export const MATRIX_SIZE = 6;

export const RADIANS = Math.PI / 180;

/** Returns the same angle between -180 and 180 degrees. Half a turn keeps its sign. */
export function shortestAngle(degrees: number): number {
  const turns = Math.ceil(Math.abs(degrees) / 360 - 0.5);
  return turns > 0 ? degrees - Math.sign(degrees) * turns * 360 : degrees;
}

/** Rotation, position, scale and shear, in the order in which files list the mixes of a constraint. */
export type Placement = [rotation: number, x: number, y: number, scaleX: number, scaleY: number, shearY: number];

export function readPlacement(matrices: ArrayLike<number>, at: number, out: Placement): void {
  const a = matrices[at];
  const b = matrices[at + 1];
  const c = matrices[at + 2];
  const d = matrices[at + 3];
  out[0] = Math.atan2(b, a) / RADIANS;
  out[1] = matrices[at + 4];
  out[2] = matrices[at + 5];
  out[3] = Math.hypot(a, b);
  out[4] = Math.hypot(c, d);
  out[5] = shortestAngle(Math.atan2(d, c) / RADIANS - 90 - out[0]);
}

export function writePlacement(placement: Placement, matrices: Float32Array, at: number): void {
  const [rotation, x, y, scaleX, scaleY, shearY] = placement;
  const alongX = rotation * RADIANS;
  const alongY = (rotation + 90 + shearY) * RADIANS;
  matrices[at] = Math.cos(alongX) * scaleX;
  matrices[at + 1] = Math.sin(alongX) * scaleX;
  matrices[at + 2] = Math.cos(alongY) * scaleY;
  matrices[at + 3] = Math.sin(alongY) * scaleY;
  matrices[at + 4] = x;
  matrices[at + 5] = y;
}

/** Applies the inverse of a matrix to a point, or to a direction, which ignores the translation. */
export function undo(
  matrices: ArrayLike<number>,
  at: number,
  x: number,
  y: number,
  isPoint: boolean,
  out: Float32Array,
  to: number,
): void {
  const a = matrices[at];
  const b = matrices[at + 1];
  const c = matrices[at + 2];
  const d = matrices[at + 3];
  const dx = isPoint ? x - matrices[at + 4] : x;
  const dy = isPoint ? y - matrices[at + 5] : y;
  const area = a * d - b * c;
  // A matrix that maps everything to a line or point has no inverse.
  const back = Math.abs(area) < 1e-9 ? 0 : 1 / area;
  out[to] = (d * dx - c * dy) * back;
  out[to + 1] = (a * dy - b * dx) * back;
}
