/*
 * Collects coloured shapes and draws them all with one mesh. Rectangles, ellipses and lines are
 * reduced to convex polygons, which `polygon` stores in a list before asking for a repaint. `draw`
 * then rewrites the whole mesh from that list, in the order of adding, so shapes stay until
 * `clear` is called. The texture is plain white, which leaves the colour to the vertices.
 */
import { RefClass } from '../base/ClassUtils';
import { type BatchElement, Mesh } from '../render/BatchElement';
import { Texture } from '../render/pixi';
import { RenderComponent } from '../render/RenderComponent';

interface Shape {
  /** Corners of a convex polygon, as alternating x and y values. */
  points: readonly number[];
  /**
   * Packed as 0xAABBGGRR, unlike the 0xRRGGBB that callers pass.
   */
  color: number;
}

/**
 * At radius 100, the edges between 32 corners lie at most about 0.5 inside the true circle.
 */
const CIRCLE_CORNERS = 32;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    Graphics: Graphics;
  }
}

/** Draws shapes of one colour each, in the node's space. */
@RefClass
export class Graphics extends RenderComponent {
  private shapes: Shape[] = [];
  /**
   * Created by the first `draw` and reused by later ones.
   */
  private meshes: readonly [Mesh] | null = null;

  clear(): void {
    this.shapes = [];
    this.repaint();
  }

  /** Adds a convex polygon. `color` is 0xRRGGBB, `opacity` is 0 to 255. */
  polygon(points: readonly number[], color: number, opacity = 255): this {
    // Swaps red and blue: 0xff8000 with opacity 255 becomes 0xff0080ff. The final shift makes the
    // number unsigned, because an opacity of 128 or more sets the sign bit.
    const abgr = ((opacity << 24) | ((color & 255) << 16) | (color & 0xff00) | (color >> 16)) >>> 0;
    // Keeps the caller's array without copying it, so later changes to it show up in the next
    // `draw`.
    this.shapes.push({ points, color: abgr });
    this.repaint();
    return this;
  }

  rect(left: number, bottom: number, width: number, height: number, color: number, opacity?: number): this {
    const right = left + width;
    const top = bottom + height;
    return this.polygon([left, bottom, right, bottom, right, top, left, top], color, opacity);
  }

  circle(x: number, y: number, radius: number, color: number, opacity?: number): this {
    return this.ellipse(x, y, radius, radius, color, opacity);
  }

  ellipse(x: number, y: number, radiusX: number, radiusY: number, color: number, opacity?: number): this {
    const points: number[] = [];
    for (let i = 0; i < CIRCLE_CORNERS; i++) {
      const angle = (i / CIRCLE_CORNERS) * Math.PI * 2;
      points.push(x + Math.cos(angle) * radiusX, y + Math.sin(angle) * radiusY);
    }
    return this.polygon(points, color, opacity);
  }

  /** Adds a line through several points, with round corners. */
  line(points: readonly number[], width: number, color: number, opacity?: number): this {
    for (let i = 0; i + 3 < points.length; i += 2) {
      const [x0, y0, x1, y1] = points.slice(i, i + 4);
      // Two equal points have length 0; dividing by 1 instead avoids NaN and gives a polygon
      // without area.
      const length = Math.hypot(x1 - x0, y1 - y0) || 1;
      // Half the width, at right angles to the segment. From (0, 0) to (10, 0) with width 4 this
      // is (0, 2), so the corners are at y = 2 and y = -2.
      const dx = ((y0 - y1) / length) * (width / 2);
      const dy = ((x1 - x0) / length) * (width / 2);
      this.polygon([x0 + dx, y0 + dy, x0 - dx, y0 - dy, x1 - dx, y1 - dy, x1 + dx, y1 + dy], color, opacity);
      // Fills the gap where two segments meet. The first and last points get no circle, so the
      // ends are flat.
      if (i > 0) this.circle(x0, y0, width / 2, color, opacity);
    }
    return this;
  }

  protected override draw(): readonly BatchElement[] {
    const { view } = this.node;
    this.meshes ??= [new Mesh(view, Texture.WHITE)];
    const [mesh] = this.meshes;
    const vertices = this.shapes.reduce((sum, { points }) => sum + points.length / 2, 0);
    // A polygon with n corners needs 3 * (n - 2) indices, so three per vertex is always enough.
    mesh.reserve(vertices, vertices * 3, true);
    mesh.attributeSize = vertices;
    mesh.indexSize = 0;
    let firstVertex = 0;
    for (const { points, color } of this.shapes) {
      const count = points.length / 2;
      mesh.positions.set(points, firstVertex * 2);
      mesh.colors?.fill(color, firstVertex, firstVertex + count);
      // Splits the polygon into triangles around its first corner, which requires it to be convex.
      // A rectangle starting at vertex 8 gives 8, 9, 10 and 8, 10, 11.
      for (let i = 1; i < count - 1; i++) {
        mesh.indices[mesh.indexSize++] = firstVertex;
        mesh.indices[mesh.indexSize++] = firstVertex + i;
        mesh.indices[mesh.indexSize++] = firstVertex + i + 1;
      }
      firstVertex += count;
    }
    view.rebuild();
    return this.meshes;
  }
}
