import type { MeshBatch } from './MeshBatches';
import { GeometryPart } from './SkeletonGeometry';

/** White (0xffffffff) as a signed number. */
const WHITE = -1;

/** Triangles of attachments that aren't clipped. */
export class UnclippedPart extends GeometryPart {
  private plan: MeshBatch | null = null;
  private ownColors = new Uint32Array(0);

  follow(plan: MeshBatch): void {
    this.plan = plan;
    this.vertexCount = plan.vertexCount;
    this.indexCount = plan.indices.length;
    this.uvs = plan.uvs;
    this.indices = plan.indices;
    this.colors = null;
    if (this.positions.length < plan.vertexCount * 2) this.positions = new Float32Array(plan.vertexCount * 2);
  }

  /** Sets the colour of some vertices. Must be called for all vertices in order. */
  paint(color: number, from: number, count: number): void {
    if (!this.colors) {
      if (color === WHITE) return;
      if (this.ownColors.length < this.vertexCount) this.ownColors = new Uint32Array(this.vertexCount);
      this.colors = this.ownColors.fill(WHITE, 0, from);
    }
    this.colors.fill(color, from, from + count);
  }

  /** Copies a part and moves its vertices towards those of a later frame, by a ratio from 0 to 1. */
  copy(part: UnclippedPart, later: GeometryPart | undefined, share: number): void {
    this.follow(part.plan!);
    this.colors = part.colors;
    const from = part.positions;
    const to = later instanceof UnclippedPart && later.plan === part.plan ? later.positions : from;
    const { positions } = this;
    for (let i = this.vertexCount * 2 - 1; i >= 0; i--) positions[i] = from[i] + (to[i] - from[i]) * share;
  }
}
