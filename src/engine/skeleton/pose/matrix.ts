/** Number of elements in a matrix (a, b, c, d, tx, ty), which maps a point to (a·x + c·y + tx, b·x + d·y + ty). */
export const MATRIX_SIZE = 6;

export const RADIANS_PER_DEGREE = Math.PI / 180;

/** Converts an angle to the range from -180 to 180 degrees. Both limits stay as they are. */
export function normalizeAngle(degrees: number): number {
  const turns = Math.ceil(Math.abs(degrees) / 360 - 0.5);
  return turns > 0 ? degrees - Math.sign(degrees) * turns * 360 : degrees;
}

/** Rotation, position, scale and shear, in the order in which files list the mixes of a constraint. */
export type Placement = [rotation: number, x: number, y: number, scaleX: number, scaleY: number, shearY: number];

export function readPlacement(matrices: ArrayLike<number>, start: number, out: Placement): void {
  const a = matrices[start];
  const b = matrices[start + 1];
  const c = matrices[start + 2];
  const d = matrices[start + 3];
  out[0] = Math.atan2(b, a) / RADIANS_PER_DEGREE;
  out[1] = matrices[start + 4];
  out[2] = matrices[start + 5];
  out[3] = Math.hypot(a, b);
  out[4] = Math.hypot(c, d);
  out[5] = normalizeAngle(Math.atan2(d, c) / RADIANS_PER_DEGREE - 90 - out[0]);
}

export function writePlacement(placement: Placement, matrices: Float32Array, start: number): void {
  const [rotation, x, y, scaleX, scaleY, shearY] = placement;
  const angleX = rotation * RADIANS_PER_DEGREE;
  const angleY = (rotation + 90 + shearY) * RADIANS_PER_DEGREE;
  matrices[start] = Math.cos(angleX) * scaleX;
  matrices[start + 1] = Math.sin(angleX) * scaleX;
  matrices[start + 2] = Math.cos(angleY) * scaleY;
  matrices[start + 3] = Math.sin(angleY) * scaleY;
  matrices[start + 4] = x;
  matrices[start + 5] = y;
}

/** Applies the inverse of a matrix to a point or a direction. For a direction, the translation is ignored. */
export function applyInverse(
  matrices: ArrayLike<number>,
  start: number,
  x: number,
  y: number,
  isPoint: boolean,
  out: Float32Array,
  outStart: number,
): void {
  const a = matrices[start];
  const b = matrices[start + 1];
  const c = matrices[start + 2];
  const d = matrices[start + 3];
  const dx = isPoint ? x - matrices[start + 4] : x;
  const dy = isPoint ? y - matrices[start + 5] : y;
  const determinant = a * d - b * c;
  // 0 if the matrix has no inverse, because it maps everything to a line or a point.
  const inverseDeterminant = Math.abs(determinant) < 1e-9 ? 0 : 1 / determinant;
  out[outStart] = (d * dx - c * dy) * inverseDeterminant;
  out[outStart + 1] = (a * dy - b * dx) * inverseDeterminant;
}
