import type { MeshBatch } from './MeshBatches';
import { GeometryPart } from './SkeletonGeometry';

/** White (0xffffffff) as a signed number. */
const WHITE = -1;

/** Triangles of attachments that aren't clipped. */
export class UnclippedPart extends GeometryPart {
  private batch: MeshBatch | null = null;
  private ownColors = new Uint32Array(0);

  useBatch(batch: MeshBatch): void {
    this.batch = batch;
    this.vertexCount = batch.vertexCount;
    this.indexCount = batch.indices.length;
    this.uvs = batch.uvs;
    this.indices = batch.indices;
    this.colors = null;
    if (this.positions.length < batch.vertexCount * 2) this.positions = new Float32Array(batch.vertexCount * 2);
  }

  /** Sets the colour of some vertices. Must be called for all vertices in order. */
  setColor(color: number, from: number, count: number): void {
    if (!this.colors) {
      if (color === WHITE) return;
      if (this.ownColors.length < this.vertexCount) this.ownColors = new Uint32Array(this.vertexCount);
      this.colors = this.ownColors.fill(WHITE, 0, from);
    }
    this.colors.fill(color, from, from + count);
  }

  /** Copies a part and moves its vertices towards those of a later frame, by a ratio from 0 to 1. */
  interpolate(part: UnclippedPart, laterPart: GeometryPart | undefined, ratio: number): void {
    this.useBatch(part.batch!);
    this.colors = part.colors;
    const from = part.positions;
    const to = laterPart instanceof UnclippedPart && laterPart.batch === part.batch ? laterPart.positions : from;
    const { positions } = this;
    for (let i = this.vertexCount * 2 - 1; i >= 0; i--) positions[i] = from[i] + (to[i] - from[i]) * ratio;
  }
}
