import type { BLEND_MODES } from '../../render/pixi';
import type { Attachment, MeshAttachment } from './attachments';

/** Neighbouring pictures that are drawn in one go. */
export interface PlanPart {
  readonly page: number;
  readonly blend: BLEND_MODES | null;
  readonly meshes: readonly MeshAttachment[];
  readonly vertexCount: number;
  readonly uvs: Float32Array<ArrayBuffer>;
  readonly indices: Uint16Array<ArrayBuffer>;
}

/** What stays the same while a skeleton moves, until one of its slots shows something else. */
export class MeshBatches {
  readonly parts: PlanPart[] = [];

  /**
   * @param shown what each slot shows, the hindmost first
   * @param others parts with the same triangles as theirs share the indices: then the batch needn't be built anew
   */
  constructor(
    private readonly shown: readonly (Attachment | null)[],
    others: readonly MeshBatches[],
  ) {
    const meshes = shown.filter((attachment) => attachment?.kind === 'mesh');
    let first = 0;
    for (let i = 1; i <= meshes.length; i++) {
      const { page, slot } = meshes[first];
      if (i < meshes.length && meshes[i].page === page && meshes[i].slot.blend === slot.blend) continue;
      this.parts.push(makePart(meshes.slice(first, i), others));
      first = i;
    }
  }

  fits(shown: readonly (Attachment | null)[]): boolean {
    for (let i = 0; i < shown.length; i++) if (this.shown[i] !== shown[i]) return false;
    return true;
  }
}

function makePart(meshes: readonly MeshAttachment[], others: readonly MeshBatches[]): PlanPart {
  const [{ page, slot }] = meshes;
  const vertexCount = meshes.reduce((sum, { vertices }) => sum + vertices.count, 0);
  const uvs = new Float32Array(vertexCount * 2);
  let at = 0;
  for (const mesh of meshes) {
    uvs.set(mesh.uvs, at);
    at += mesh.uvs.length;
  }
  const indices = others.flatMap(({ parts }) => parts).find((part) => hasSameNet(part.meshes, meshes))?.indices;
  return { page, blend: slot.blend, meshes, vertexCount, uvs, indices: indices ?? joinTriangles(meshes) };
}

function hasSameNet(some: readonly MeshAttachment[], others: readonly MeshAttachment[]): boolean {
  if (some.length !== others.length) return false;
  return some.every(({ triangles, vertices }, i) => {
    return triangles === others[i].triangles && vertices.count === others[i].vertices.count;
  });
}

function joinTriangles(meshes: readonly MeshAttachment[]): Uint16Array<ArrayBuffer> {
  const indices = new Uint16Array(meshes.reduce((sum, { triangles }) => sum + triangles.length, 0));
  let at = 0;
  let firstVertex = 0;
  for (const { triangles, vertices } of meshes) {
    for (let i = 0; i < triangles.length; i++) indices[at++] = triangles[i] + firstVertex;
    firstVertex += vertices.count;
  }
  return indices;
}
