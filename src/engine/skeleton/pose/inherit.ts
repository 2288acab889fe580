import type { Inherit } from './rig';

/** The two axes of a space: (a, b) is the direction of the x axis, (c, d) that of the y axis. */
export interface Axes {
  a: number;
  b: number;
  c: number;
  d: number;
}

/** Reduces the axes of a parent to the part that a bone inherits. `rotation` is the bone's own rotation in radians. */
export function inherit(kind: Inherit, axes: Axes, rotation: number): void {
  if (kind === 'normal') return;
  if (kind === 'onlyTranslation') setAxes(axes, 1, 0, 0, 1);
  else if (kind === 'noRotationOrReflection') removeRotation(axes);
  else removeScale(axes, rotation, kind === 'noScale');
}

/** Removes rotation and mirroring. The scale still applies along the directions that the axes had before. */
function removeRotation(axes: Axes): void {
  const { a, b } = axes;
  const flip = isMirrored(axes) ? -1 : 1;
  const c = axes.c * flip;
  const d = axes.d * flip;
  const length = Math.hypot(a, b) || 1;
  const cos = a / length;
  const sin = b / length;
  setAxes(axes, a * cos - c * sin, b * cos - d * sin, a * sin + c * cos, b * sin + d * cos);
}

/** Removes the scale, but keeps the direction that the parent's axes give to the bone. */
function removeScale(axes: Axes, rotation: number, keepMirroring: boolean): void {
  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  const x = axes.a * cos + axes.c * sin;
  const y = axes.b * cos + axes.d * sin;
  const length = Math.hypot(x, y) || 1;
  const directionX = x / length;
  const directionY = y / length;
  const mirrorSign = keepMirroring && isMirrored(axes) ? -1 : 1;
  // Removes the bone's own rotation from the axes, because the caller will apply it again.
  setAxes(
    axes,
    directionX * cos + directionY * mirrorSign * sin,
    directionY * cos - directionX * mirrorSign * sin,
    directionX * sin - directionY * mirrorSign * cos,
    directionY * sin + directionX * mirrorSign * cos,
  );
}

const isMirrored = ({ a, b, c, d }: Axes) => a * d - b * c < 0;

function setAxes(axes: Axes, a: number, b: number, c: number, d: number): void {
  axes.a = a;
  axes.b = b;
  axes.c = c;
  axes.d = d;
}
