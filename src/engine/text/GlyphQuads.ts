import { Mesh } from '../render/BatchElement';
import type { Texture } from '../render/pixi';
import type { View } from '../render/View';
import type { Glyph } from './Font';

/** Maximum number of quads in a mesh, since vertex indices are 16 bits wide. */
const MAX_QUADS = 16383;

/** Letters as quads. There is one mesh per texture page, and more only where one layer must be drawn above another. */
export class GlyphQuads {
  readonly meshes: LetterMesh[] = [];
  private usedMeshCount = 0;
  private firstMeshOfLayer = 0;

  constructor(private readonly view: View) {}

  begin(): void {
    this.usedMeshCount = this.firstMeshOfLayer = 0;
  }

  /** Letters that are added after this call are drawn above all earlier ones. */
  nextLayer(): void {
    this.firstMeshOfLayer = Math.max(0, this.usedMeshCount - 1);
  }

  /** `color` is 0xAABBGGRR. */
  add(glyph: Glyph, left: number, top: number, right: number, bottom: number, color: number): void {
    this.meshOf(glyph.texture).add(glyph, left, top, right, bottom, color);
  }

  /** Returns the number of meshes in use. */
  end(): number {
    for (let i = 0; i < this.usedMeshCount; i++) if (this.meshes[i].finish()) this.view.rebuild();
    return this.usedMeshCount;
  }

  private meshOf(texture: Texture): LetterMesh {
    for (let i = this.firstMeshOfLayer; i < this.usedMeshCount; i++) {
      const mesh = this.meshes[i];
      if (mesh.texture === texture && mesh.quadCount < MAX_QUADS) return mesh;
    }
    if (this.usedMeshCount === this.meshes.length) this.meshes.push(new LetterMesh(this.view, texture));
    const mesh = this.meshes[this.usedMeshCount++];
    mesh.quadCount = 0;
    if (mesh.texture !== texture) {
      mesh.texture = texture;
      this.view.rebuild();
    }
    return mesh;
  }
}

class LetterMesh extends Mesh {
  quadCount = 0;

  add(glyph: Glyph, left: number, top: number, right: number, bottom: number, color: number): void {
    if (this.quadCount * 6 === this.indices.length) this.grow();
    const { positions, uvs } = this;
    const colors = this.colors!;
    const first = this.quadCount++ * 4;
    const k = first * 2;
    positions[k] = positions[k + 6] = left;
    positions[k + 1] = positions[k + 3] = top;
    positions[k + 2] = positions[k + 4] = right;
    positions[k + 5] = positions[k + 7] = bottom;
    uvs[k] = uvs[k + 6] = glyph.u0;
    uvs[k + 1] = uvs[k + 3] = glyph.v0;
    uvs[k + 2] = uvs[k + 4] = glyph.u1;
    uvs[k + 5] = uvs[k + 7] = glyph.v1;
    colors[first] = colors[first + 1] = colors[first + 2] = colors[first + 3] = color;
  }

  /**
   * Gives the quads of removed letters an area of 0 instead of removing them, so that a number can lose a digit without
   * a new batch. Returns whether the batch must be rebuilt anyway.
   */
  finish(): boolean {
    const previousCount = this.indexSize / 6;
    const size =
      this.quadCount <= previousCount && this.quadCount * 4 + 8 >= previousCount
        ? previousCount
        : capacityFor(this.quadCount);
    this.positions.fill(0, this.quadCount * 8, size * 8);
    this.attributeSize = size * 4;
    this.indexSize = size * 6;
    return size !== previousCount;
  }

  private grow(): void {
    const { positions, uvs, colors } = this;
    const capacity = capacityFor(this.quadCount + 1);
    this.reserve(capacity * 4, capacity * 6, true);
    this.positions.set(positions);
    this.uvs.set(uvs);
    if (colors) this.colors!.set(colors);
    for (let i = 0, corner = 0; i < capacity * 6; i += 6, corner += 4) {
      this.indices[i] = this.indices[i + 3] = corner;
      this.indices[i + 1] = corner + 1;
      this.indices[i + 2] = this.indices[i + 4] = corner + 2;
      this.indices[i + 5] = corner + 3;
    }
  }
}

const capacityFor = (quads: number): number => Math.min(MAX_QUADS, Math.max(4, 2 ** Math.ceil(Math.log2(quads))));
