import type { SpriteFrame } from '../assets/SpriteFrame';
import type { Mesh, Quad } from '../render/BatchElement';
import type { BaseNode } from '../scene/BaseNode';

/** Area of a node that is covered by the visible part of a picture, in the node's space. */
interface Area {
  left: number;
  top: number;
  width: number;
  height: number;
}

const sharedArea: Area = { left: 0, top: 0, width: 0, height: 0 };

function visibleAreaOf(frame: SpriteFrame, node: BaseNode): Area {
  const scaleX = node.width / frame.width;
  const scaleY = node.height / frame.height;
  sharedArea.left = -node.anchorX * node.width + frame.trimX * scaleX;
  sharedArea.top = (1 - node.anchorY) * node.height - frame.trimY * scaleY;
  sharedArea.width = frame.trimWidth * scaleX;
  sharedArea.height = frame.trimHeight * scaleY;
  return sharedArea;
}

export function stretchQuad(quad: Quad, frame: SpriteFrame, node: BaseNode): void {
  const { left, top, width, height } = visibleAreaOf(frame, node);
  quad.bounds.minX = left;
  quad.bounds.minY = top;
  quad.bounds.maxX = left + width;
  quad.bounds.maxY = top - height;
}

/** Nine-slice scaling: corners keep their size, edges stretch along one axis, the middle along both. */
export function buildNineSlice(mesh: Mesh, frame: SpriteFrame, node: BaseNode): void {
  const { border } = frame;
  const { width, height } = node;
  const left = -node.anchorX * width;
  const top = (1 - node.anchorY) * height;
  // Scale of the corners. It is below 1 if the node is too small for them.
  const cornerScale = Math.min(
    1,
    width / (border.left + border.right || 1),
    height / (border.top + border.bottom || 1),
  );
  const xs = [left, left + border.left * cornerScale, left + width - border.right * cornerScale, left + width];
  const ys = [top, top - border.top * cornerScale, top - height + border.bottom * cornerScale, top - height];
  const us = [0, border.left / frame.width, 1 - border.right / frame.width, 1];
  const vs = [0, border.top / frame.height, 1 - border.bottom / frame.height, 1];
  mesh.reserve(16, 54);
  mesh.attributeSize = 16;
  for (let row = 0, i = 0; row < 4; row++) {
    for (let column = 0; column < 4; column++, i++) setVertex(mesh, i, frame, xs[column], ys[row], us[column], vs[row]);
  }
  if (mesh.indexSize === 54) return;
  mesh.indexSize = 54;
  for (let row = 0, k = 0; row < 3; row++) {
    for (let column = 0; column < 3; column++, k += 6) {
      const corner = row * 4 + column;
      mesh.indices.set([corner, corner + 1, corner + 5, corner, corner + 5, corner + 4], k);
    }
  }
}

/** Repeats the picture from the upper left corner, and cuts it at the right and lower edges. */
export function buildTiles(mesh: Mesh, frame: SpriteFrame, node: BaseNode): void {
  const { width, height } = node;
  const left = -node.anchorX * width;
  const top = (1 - node.anchorY) * height;
  const columns = Math.ceil(width / frame.width);
  const rows = Math.ceil(height / frame.height);
  allocateQuads(mesh, columns * rows);
  for (let row = 0, i = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++, i++) {
      const x = column * frame.width;
      const y = row * frame.height;
      const w = Math.min(frame.width, width - x);
      const h = Math.min(frame.height, height - y);
      setQuad(mesh, i, frame, left + x, top - y, w, h, 0, 0, w / frame.width, h / frame.height);
    }
  }
}

export type FillType = 'horizontal' | 'vertical' | 'radial';

/**
 * Shows the part of the picture from `start` to `start + range`. Both are fractions of the picture's width or, for
 * vertical bars, of its height.
 */
export function fillBar(
  mesh: Mesh,
  frame: SpriteFrame,
  node: BaseNode,
  type: FillType,
  start: number,
  range: number,
): void {
  const { left, top, width, height } = visibleAreaOf(frame, node);
  const from = Math.max(0, Math.min(start, start + range));
  const to = Math.min(1, Math.max(start, start + range));
  allocateQuads(mesh, 1);
  if (type === 'horizontal') {
    setQuad(mesh, 0, frame, left + from * width, top, (to - from) * width, height, from, 0, to, 1);
  } else {
    // Vertical bars fill from below.
    const upper = 1 - to;
    setQuad(mesh, 0, frame, left, top - upper * height, width, (to - from) * height, 0, upper, 1, 1 - from);
  }
}

/**
 * Shows a sector of the picture, like a slice of a pie. `start` and `range` are in turns: `start` 0 is to the right, a
 * positive range goes counter-clockwise.
 */
export function fillSector(mesh: Mesh, frame: SpriteFrame, node: BaseNode, start: number, range: number): void {
  const { left, top, width, height } = visibleAreaOf(frame, node);
  const from = Math.min(start, start + range);
  const to = Math.min(from + 1, Math.max(start, start + range));
  mesh.reserve(7, 15);
  setVertex(mesh, 0, frame, left + width / 2, top - height / 2, 0.5, 0.5);
  let count = 1;
  for (let turn = from; ; turn = Math.min(to, nextCornerAngle(turn))) {
    const x = Math.cos(turn * Math.PI * 2);
    const y = Math.sin(turn * Math.PI * 2);
    const edgeDistance = 0.5 / Math.max(Math.abs(x), Math.abs(y));
    const u = 0.5 + x * edgeDistance;
    const v = 0.5 - y * edgeDistance;
    setVertex(mesh, count++, frame, left + u * width, top - v * height, u, v);
    if (turn >= to) break;
  }
  mesh.attributeSize = count;
  mesh.indexSize = Math.max(0, count - 2) * 3;
  for (let i = 0; i < count - 2; i++) mesh.indices.set([0, i + 1, i + 2], i * 3);
}

/**
 * Returns the next angle at which a sector reaches a corner of the rectangle, in turns. Between corners the edge is
 * straight and needs no points.
 */
const nextCornerAngle = (turn: number): number => Math.floor((turn - 0.125) * 4 + 1 + 1e-9) / 4 + 0.125;

function allocateQuads(mesh: Mesh, count: number): void {
  mesh.reserve(count * 4, count * 6);
  mesh.attributeSize = count * 4;
  mesh.indexSize = count * 6;
}

function setQuad(
  mesh: Mesh,
  index: number,
  frame: SpriteFrame,
  left: number,
  top: number,
  width: number,
  height: number,
  u0: number,
  v0: number,
  u1: number,
  v1: number,
): void {
  const first = index * 4;
  setVertex(mesh, first, frame, left, top, u0, v0);
  setVertex(mesh, first + 1, frame, left + width, top, u1, v0);
  setVertex(mesh, first + 2, frame, left + width, top - height, u1, v1);
  setVertex(mesh, first + 3, frame, left, top - height, u0, v1);
  const k = index * 6;
  const { indices } = mesh;
  indices[k] = first;
  indices[k + 1] = first + 1;
  indices[k + 2] = first + 2;
  indices[k + 3] = first;
  indices[k + 4] = first + 2;
  indices[k + 5] = first + 3;
}

/**
 * Sets the position and texture coordinates of a vertex. `u` and `v` are fractions of the picture's size, measured from
 * its upper left corner.
 */
function setVertex(mesh: Mesh, index: number, frame: SpriteFrame, x: number, y: number, u: number, v: number): void {
  const { x0, y0, x2, y2 } = frame.texture.uvs;
  const k = index * 2;
  mesh.positions[k] = x;
  mesh.positions[k + 1] = y;
  mesh.uvs[k] = x0 + (x2 - x0) * u;
  mesh.uvs[k + 1] = y0 + (y2 - y0) * v;
}
