import { GeometryPart } from './SkeletonGeometry';

/** The number of vertices is rounded up to a multiple of this, so that the batch is rarely rebuilt. */
const VERTEX_COUNT_STEP = 96;
const MAX_VERTICES = 682 * VERTEX_COUNT_STEP;

/** Vertex indices 0, 1, 2 …, which all clipped parts share. */
let sharedIndices = new Uint16Array(0);

/** Triangles that remain after clipping. They don't share vertices. */
export class ClippedPart extends GeometryPart {
  override colors = new Uint32Array(0);

  clear(): void {
    this.vertexCount = 0;
  }

  /** Adds a convex polygon. Each corner consists of x, y and two texture coordinates. */
  addPolygon(corners: readonly number[], count: number, color: number): void {
    const end = this.vertexCount + (count - 2) * 3;
    if (end > MAX_VERTICES) return;
    if (end > this.colors.length) this.growArrays(end);
    for (let i = 2; i < count; i++) {
      this.addCorner(corners, 0, color);
      this.addCorner(corners, i * 4 - 4, color);
      this.addCorner(corners, i * 4, color);
    }
  }

  padVertices(): void {
    const { vertexCount } = this;
    const paddedCount = Math.ceil(vertexCount / VERTEX_COUNT_STEP) * VERTEX_COUNT_STEP;
    // Fills the remaining vertices with triangles that have no area.
    this.positions.fill(0, vertexCount * 2, paddedCount * 2);
    if (sharedIndices.length < paddedCount) sharedIndices = Uint16Array.from({ length: paddedCount * 2 }, (_, i) => i);
    this.indices = sharedIndices;
    this.vertexCount = paddedCount;
    this.indexCount = paddedCount;
  }

  private addCorner(corners: readonly number[], cornerOffset: number, color: number): void {
    const offset = this.vertexCount * 2;
    this.positions[offset] = corners[cornerOffset];
    this.positions[offset + 1] = corners[cornerOffset + 1];
    this.uvs[offset] = corners[cornerOffset + 2];
    this.uvs[offset + 1] = corners[cornerOffset + 3];
    this.colors[this.vertexCount++] = color;
  }

  private growArrays(vertices: number): void {
    const capacity = Math.ceil((vertices * 1.5) / VERTEX_COUNT_STEP) * VERTEX_COUNT_STEP;
    const { positions, uvs, colors } = this;
    this.positions = new Float32Array(capacity * 2);
    this.uvs = new Float32Array(capacity * 2);
    this.colors = new Uint32Array(capacity);
    this.positions.set(positions);
    this.uvs.set(uvs);
    this.colors.set(colors);
  }
}
