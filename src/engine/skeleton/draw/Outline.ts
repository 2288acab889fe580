// Each corner of a polygon takes four numbers: x, y and two texture coordinates.
const CORNER_SIZE = 4;

/** A convex part of an outline, as indices of its corners. */
type ConvexPart = readonly number[];

/** Outline of a clipping attachment. It is split into convex parts, because clipping works only with these. */
export class Outline {
  private convexParts: readonly ConvexPart[] | null = null;
  private orientation = 1;
  private readonly buffers: [number[], number[]] = [[], []];

  constructor(readonly points: Float32Array) {}

  /** To be called after the points have moved. */
  update(): void {
    // Updates the direction of the outline, because mirrored bones reverse it.
    this.orientation = Math.sign(signedDoubleArea(this.points)) || 1;
    this.convexParts ??= splitIntoConvexParts(this.points, this.orientation);
  }

  /** Clips a triangle to the outline, and passes each resulting polygon to `onPolygon`. */
  clipTriangle(triangle: readonly number[], onPolygon: (corners: readonly number[], count: number) => void): void {
    for (const convexPart of this.convexParts ?? []) {
      let [corners, spareBuffer] = this.buffers;
      for (let i = 0; i < 3 * CORNER_SIZE; i++) corners[i] = triangle[i];
      let count = 3;
      for (let i = 0; i < convexPart.length && count > 0; i++) {
        const from = convexPart[i] * 2;
        const to = convexPart[(i + 1) % convexPart.length] * 2;
        count = this.clipAlongEdge(from, to, corners, count, spareBuffer);
        [corners, spareBuffer] = [spareBuffer, corners];
      }
      if (count > 2) onPolygon(corners, count);
    }
  }

  /**
   * Cuts a polygon along a line between two points of the outline, and keeps the inner side. Returns its number of
   * corners.
   */
  private clipAlongEdge(from: number, to: number, corners: readonly number[], count: number, out: number[]): number {
    const { points, orientation } = this;
    const x = points[from];
    const y = points[from + 1];
    const dx = (points[to] - x) * orientation;
    const dy = (points[to + 1] - y) * orientation;
    let outLength = 0;
    let last = (count - 1) * CORNER_SIZE;
    let lastDepth = dx * (corners[last + 1] - y) - dy * (corners[last] - x);
    for (let at = 0; at < count * CORNER_SIZE; at += CORNER_SIZE) {
      const depth = dx * (corners[at + 1] - y) - dy * (corners[at] - x);
      if (depth >= 0 !== lastDepth >= 0) {
        const ratio = lastDepth / (lastDepth - depth);
        for (let i = 0; i < CORNER_SIZE; i++) {
          out[outLength++] = corners[last + i] + (corners[at + i] - corners[last + i]) * ratio;
        }
      }
      if (depth >= 0) for (let i = 0; i < CORNER_SIZE; i++) out[outLength++] = corners[at + i];
      last = at;
      lastDepth = depth;
    }
    return outLength / CORNER_SIZE;
  }
}

/** Returns twice the area of a polygon. The result is positive if the points run counter-clockwise. */
function signedDoubleArea(points: Float32Array): number {
  let sum = 0;
  for (let i = 0, last = points.length - 2; i < points.length; last = i, i += 2) {
    sum += points[last] * points[i + 1] - points[i] * points[last + 1];
  }
  return sum;
}

function splitIntoConvexParts(points: Float32Array, orientation: number): ConvexPart[] {
  const depth = (a: number, b: number, c: number) =>
    orientation *
    ((points[b * 2] - points[a * 2]) * (points[c * 2 + 1] - points[a * 2 + 1]) -
      (points[b * 2 + 1] - points[a * 2 + 1]) * (points[c * 2] - points[a * 2]));
  const corners = Array.from({ length: points.length / 2 }, (_, i) => i);
  const withNeighbours = (i: number) => [corners.at(i - 1)!, corners[i], corners[(i + 1) % corners.length]] as const;
  const isOutward = (i: number) => depth(...withNeighbours(i)) >= 0;
  if (corners.every((_, i) => isOutward(i))) return [corners];

  const isEar = (i: number) => {
    const [a, b, c] = withNeighbours(i);
    const isInside = (p: number) => depth(a, b, p) >= 0 && depth(b, c, p) >= 0 && depth(c, a, p) >= 0;
    return isOutward(i) && !corners.some((p) => p !== a && p !== b && p !== c && isInside(p));
  };
  const convexParts: ConvexPart[] = [];
  while (corners.length > 3) {
    // Index of an ear, which is a corner that can be cut off. An outline that crosses itself may have no ear, so its
    // first corner is used.
    const ear = Math.max(
      0,
      corners.findIndex((_, i) => isEar(i)),
    );
    convexParts.push(withNeighbours(ear));
    corners.splice(ear, 1);
  }
  return [...convexParts, corners];
}
