import { MATRIX_SIZE } from '../pose/matrix';
import type { Slot } from '../pose/rig';

/** The bones that move each vertex, and their weights. */
export interface Skinning {
  /** Number of bones for each vertex. */
  readonly counts: Uint8Array;
  /** Indices of the bones that move each vertex, in the order of the vertices. */
  readonly bones: Uint16Array;
  /** Weight of each bone in `bones`. */
  readonly weights: Float32Array;
}

/** Points that are moved by the slot's bone, or by several bones. */
export class Vertices {
  /** Index in `Pose.values` where the offsets that deform these points begin; -1 if no animation deforms them. */
  deformIndex = -1;

  constructor(
    readonly slot: Slot,
    readonly count: number,
    /**
     * x and y of each point in the space of its bone. A point that is moved by several bones has one pair for each
     * bone.
     */
    readonly points: Float32Array,
    readonly skinning: Skinning | null,
  ) {}

  /** Writes the posed points to `out`. */
  writePosed(matrices: Float32Array, poseValues: Float32Array, out: Float32Array, start: number): void {
    if (this.skinning) this.writeSkinned(this.skinning, matrices, poseValues, out, start);
    else this.writeRigid(matrices, poseValues, out, start);
  }

  private writeRigid(matrices: Float32Array, values: Float32Array, out: Float32Array, start: number): void {
    const m = this.slot.bone.index * MATRIX_SIZE;
    const a = matrices[m];
    const b = matrices[m + 1];
    const c = matrices[m + 2];
    const d = matrices[m + 3];
    const tx = matrices[m + 4];
    const ty = matrices[m + 5];
    const { points, deformIndex } = this;
    for (let i = 0; i < points.length; i += 2) {
      let x = points[i];
      let y = points[i + 1];
      if (deformIndex >= 0) {
        x += values[deformIndex + i];
        y += values[deformIndex + i + 1];
      }
      out[start + i] = a * x + c * y + tx;
      out[start + i + 1] = b * x + d * y + ty;
    }
  }

  private writeSkinned(
    skinning: Skinning,
    matrices: Float32Array,
    values: Float32Array,
    out: Float32Array,
    start: number,
  ) {
    const { counts, bones, weights } = skinning;
    const { points, deformIndex } = this;
    for (let vertex = 0, i = 0, o = start; vertex < counts.length; vertex++, o += 2) {
      let sumX = 0;
      let sumY = 0;
      for (const end = i + counts[vertex]; i < end; i++) {
        let x = points[i * 2];
        let y = points[i * 2 + 1];
        if (deformIndex >= 0) {
          x += values[deformIndex + i * 2];
          y += values[deformIndex + i * 2 + 1];
        }
        const m = bones[i] * MATRIX_SIZE;
        const weight = weights[i];
        sumX += (matrices[m] * x + matrices[m + 2] * y + matrices[m + 4]) * weight;
        sumY += (matrices[m + 1] * x + matrices[m + 3] * y + matrices[m + 5]) * weight;
      }
      out[o] = sumX;
      out[o + 1] = sumY;
    }
  }
}
