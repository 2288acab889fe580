import { GeometryPart } from './SkeletonGeometry';

/** The number of vertices is rounded up to a multiple of this, so that the batch is rarely rebuilt. */
const step = 96;
const most = 682 * step;

/** Shared indices 0, 1, 2 … */
let sequence = new Uint16Array(0);

/** Triangles that remain after clipping. They don't share vertices. */
export class ClippedPart extends GeometryPart {
  override colors = new Uint32Array(0);

  clear(): void {
    this.vertexCount = 0;
  }

  /** Adds a convex polygon. Each corner consists of x, y and two texture coordinates. */
  add(corners: readonly number[], count: number, color: number): void {
    const end = this.vertexCount + (count - 2) * 3;
    if (end > most) return;
    if (end > this.colors.length) this.grow(end);
    for (let i = 2; i < count; i++) {
      this.addCorner(corners, 0, color);
      this.addCorner(corners, i * 4 - 4, color);
      this.addCorner(corners, i * 4, color);
    }
  }

  finish(): void {
    const { vertexCount } = this;
    const full = Math.ceil(vertexCount / step) * step;
    // Fills the remaining vertices with triangles that have no area.
    this.positions.fill(0, vertexCount * 2, full * 2);
    if (sequence.length < full) sequence = Uint16Array.from({ length: full * 2 }, (_, i) => i);
    this.indices = sequence;
    this.vertexCount = full;
    this.indexCount = full;
  }

  private addCorner(corners: readonly number[], at: number, color: number): void {
    const to = this.vertexCount * 2;
    this.positions[to] = corners[at];
    this.positions[to + 1] = corners[at + 1];
    this.uvs[to] = corners[at + 2];
    this.uvs[to + 1] = corners[at + 3];
    this.colors[this.vertexCount++] = color;
  }

  private grow(vertices: number): void {
    const room = Math.ceil((vertices * 1.5) / step) * step;
    const { positions, uvs, colors } = this;
    this.positions = new Float32Array(room * 2);
    this.uvs = new Float32Array(room * 2);
    this.colors = new Uint32Array(room);
    this.positions.set(positions);
    this.uvs.set(uvs);
    this.colors.set(colors);
  }
}
