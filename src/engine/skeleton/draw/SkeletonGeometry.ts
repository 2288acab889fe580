import type { BLEND_MODES } from '../../render/pixi';

/** Triangles with one texture and one blend mode. The arrays may be longer than the part in use. */
export class GeometryPart {
  page = 0;
  blend: BLEND_MODES | null = null;
  vertexCount = 0;
  indexCount = 0;
  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  indices = new Uint16Array(0);
  /** Colour of each vertex (0xAABBGGRR). Null means that all are white. */
  colors: Uint32Array | null = null;

  /** Moves transparent vertices to one point, so that the graphics card has nothing to draw for them. */
  collapseTransparent(): void {
    const { colors, positions, vertexCount } = this;
    if (!colors) return;
    for (let i = 0; i < vertexCount; i++) {
      if (colors[i] >>> 24 > 0) continue;
      positions[i * 2] = 0;
      positions[i * 2 + 1] = 0;
    }
  }
}

/** Triangles of a posed skeleton, from back to front. */
export class SkeletonGeometry {
  readonly parts: GeometryPart[] = [];
  /** Number of parts in use. */
  count = 0;

  /** Returns the next part. An existing one is reused if it has the right type. */
  nextPart<T extends GeometryPart>(PartType: new () => T, page: number, blend: BLEND_MODES | null): T {
    const existing = this.parts[this.count];
    const part = existing instanceof PartType ? existing : new PartType();
    this.parts[this.count++] = part;
    part.page = page;
    part.blend = blend;
    return part;
  }
}
