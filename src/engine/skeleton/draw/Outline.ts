// Each corner of a polygon takes four numbers: x, y and two texture coordinates.
const CORNER = 4;

/** A convex part of an outline, as indices of its corners. */
type Piece = readonly number[];

/** Outline of a clipping attachment. It is split into convex parts, because clipping works only with these. */
export class Outline {
  private pieces: readonly Piece[] | null = null;
  private turn = 1;
  private readonly buffers: [number[], number[]] = [[], []];

  constructor(readonly points: Float32Array) {}

  /** To be called after the points have moved. */
  update(): void {
    // Mirrored bones reverse the direction of an outline.
    this.turn = Math.sign(area(this.points)) || 1;
    this.pieces ??= cutToPieces(this.points, this.turn);
  }

  /** Clips a triangle to the outline, and passes each resulting polygon to `onPolygon`. */
  cut(triangle: readonly number[], take: (corners: readonly number[], count: number) => void): void {
    for (const piece of this.pieces ?? []) {
      let [corners, spare] = this.buffers;
      for (let i = 0; i < 3 * CORNER; i++) corners[i] = triangle[i];
      let count = 3;
      for (let i = 0; i < piece.length && count > 0; i++) {
        const from = piece[i] * 2;
        const to = piece[(i + 1) % piece.length] * 2;
        count = this.cutAlong(from, to, corners, count, spare);
        [corners, spare] = [spare, corners];
      }
      if (count > 2) take(corners, count);
    }
  }

  /**
   * Cuts a polygon along a line between two points of the outline, and keeps the inner side. Returns its number of
   * corners.
   */
  private cutAlong(from: number, to: number, corners: readonly number[], count: number, out: number[]): number {
    const { points, turn } = this;
    const x = points[from];
    const y = points[from + 1];
    const dx = (points[to] - x) * turn;
    const dy = (points[to + 1] - y) * turn;
    let kept = 0;
    let last = (count - 1) * CORNER;
    let lastDepth = dx * (corners[last + 1] - y) - dy * (corners[last] - x);
    for (let at = 0; at < count * CORNER; at += CORNER) {
      const depth = dx * (corners[at + 1] - y) - dy * (corners[at] - x);
      if (depth >= 0 !== lastDepth >= 0) {
        const share = lastDepth / (lastDepth - depth);
        for (let i = 0; i < CORNER; i++) {
          out[kept++] = corners[last + i] + (corners[at + i] - corners[last + i]) * share;
        }
      }
      if (depth >= 0) for (let i = 0; i < CORNER; i++) out[kept++] = corners[at + i];
      last = at;
      lastDepth = depth;
    }
    return kept / CORNER;
  }
}

/** Returns twice the area. It is positive if the points run counter-clockwise. */
function area(points: Float32Array): number {
  let sum = 0;
  for (let i = 0, last = points.length - 2; i < points.length; last = i, i += 2) {
    sum += points[last] * points[i + 1] - points[i] * points[last + 1];
  }
  return sum;
}

function cutToPieces(points: Float32Array, turn: number): Piece[] {
  const depth = (a: number, b: number, c: number) =>
    turn *
    ((points[b * 2] - points[a * 2]) * (points[c * 2 + 1] - points[a * 2 + 1]) -
      (points[b * 2 + 1] - points[a * 2 + 1]) * (points[c * 2] - points[a * 2]));
  const corners = Array.from({ length: points.length / 2 }, (_, i) => i);
  const around = (i: number) => [corners.at(i - 1)!, corners[i], corners[(i + 1) % corners.length]] as const;
  const isOutward = (i: number) => depth(...around(i)) >= 0;
  if (corners.every((_, i) => isOutward(i))) return [corners];

  const isEar = (i: number) => {
    const [a, b, c] = around(i);
    const isInside = (p: number) => depth(a, b, p) >= 0 && depth(b, c, p) >= 0 && depth(c, a, p) >= 0;
    return isOutward(i) && !corners.some((p) => p !== a && p !== b && p !== c && isInside(p));
  };
  const pieces: Piece[] = [];
  while (corners.length > 3) {
    // An outline that crosses itself may have no ear (a corner that can be cut off). Then any corner is used.
    const ear = Math.max(
      0,
      corners.findIndex((_, i) => isEar(i)),
    );
    pieces.push(around(ear));
    corners.splice(ear, 1);
  }
  return [...pieces, corners];
}
