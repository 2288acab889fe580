import type { Mesh } from '../render/BatchElement';
import type { BaseNode } from '../scene/BaseNode';

/** Corners of a shape in the node's space, as alternating x and y values. */
export type Outline = readonly number[];

export function rectangleOutline({ width, height, anchorX, anchorY }: BaseNode): Outline {
  const left = -anchorX * width;
  const bottom = -anchorY * height;
  return [left, bottom, left + width, bottom, left + width, bottom + height, left, bottom + height];
}

const ELLIPSE_CORNER_COUNT = 48;

export function ellipseOutline({ width, height, anchorX, anchorY }: BaseNode): Outline {
  const outline: number[] = [];
  for (let i = 0; i < ELLIPSE_CORNER_COUNT; i++) {
    const angle = (i / ELLIPSE_CORNER_COUNT) * Math.PI * 2;
    outline.push((0.5 - anchorX + Math.cos(angle) / 2) * width, (0.5 - anchorY + Math.sin(angle) / 2) * height);
  }
  return outline;
}

export function isInside(outline: Outline, x: number, y: number): boolean {
  let inside = false;
  for (let i = 0, k = outline.length - 2; i < outline.length; k = i, i += 2) {
    const isCrossed = outline[i + 1] > y !== outline[k + 1] > y;
    const ratio = (y - outline[i + 1]) / (outline[k + 1] - outline[i + 1]);
    if (isCrossed && x < outline[i] + (outline[k] - outline[i]) * ratio) inside = !inside;
  }
  return inside;
}

/**
 * Fills an outline with triangles that start at its first corner. Straight lines from that corner to all others must
 * lie inside the outline.
 */
export function fillMesh(mesh: Mesh, outline: Outline): void {
  const cornerCount = outline.length / 2;
  mesh.reserve(cornerCount, (cornerCount - 2) * 3);
  mesh.attributeSize = cornerCount;
  mesh.indexSize = Math.max(0, cornerCount - 2) * 3;
  mesh.positions.set(outline);
  for (let i = 0; i < cornerCount - 2; i++) mesh.indices.set([0, i + 1, i + 2], i * 3);
}
