import type { BLEND_MODES } from '../../render/pixi';

/** Triangles of one texture and one way of blending. The arrays may be longer than what is in use. */
export class DrawingPart {
  page = 0;
  blend: BLEND_MODES | null = null;
  vertexCount = 0;
  indexCount = 0;
  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  indices = new Uint16Array(0);
  /** One for each vertex (0xAABBGGRR); without them all are white. */
  colors: Uint32Array | null = null;

  /** Shrinks what is clear to a point, so that the graphics card has nothing to do for it. */
  hideClear(): void {
    const { colors, positions, vertexCount } = this;
    if (!colors) return;
    for (let i = 0; i < vertexCount; i++) {
      if (colors[i] >>> 24 > 0) continue;
      positions[i * 2] = 0;
      positions[i * 2 + 1] = 0;
    }
  }
}

/** A posed skeleton as triangles, the hindmost part first. */
export class SkeletonGeometry {
  readonly parts: DrawingPart[] = [];
  /** Parts in use. */
  count = 0;

  /** The next part, made anew only where the drawing had none of this kind. */
  add<T extends DrawingPart>(Kind: new () => T, page: number, blend: BLEND_MODES | null): T {
    const old = this.parts[this.count];
    const part = old instanceof Kind ? old : new Kind();
    this.parts[this.count++] = part;
    part.page = page;
    part.blend = blend;
    return part;
  }
}
