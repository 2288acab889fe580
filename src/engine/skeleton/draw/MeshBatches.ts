import type { BLEND_MODES } from '../../render/pixi';
import type { Attachment, MeshAttachment } from './attachments';

/** Consecutive attachments that are drawn together, because they have the same atlas page and blend mode. */
export interface MeshBatch {
  readonly page: number;
  readonly blend: BLEND_MODES | null;
  readonly meshes: readonly MeshAttachment[];
  readonly vertexCount: number;
  readonly uvs: Float32Array<ArrayBuffer>;
  readonly indices: Uint16Array<ArrayBuffer>;
}

/** Attachments of a skeleton, grouped for drawing. The groups stay valid until a slot shows another attachment. */
export class MeshBatches {
  readonly batches: MeshBatch[] = [];

  /**
   * @param attachments Attachment of each slot, from back to front.
   * @param others Existing groups. Their indices are reused if the triangles are the same, so that the batch isn't
   * rebuilt.
   */
  constructor(
    private readonly attachments: readonly (Attachment | null)[],
    others: readonly MeshBatches[],
  ) {
    const meshes = attachments.filter((attachment) => attachment?.kind === 'mesh');
    let first = 0;
    for (let i = 1; i <= meshes.length; i++) {
      const { page, slot } = meshes[first];
      if (i < meshes.length && meshes[i].page === page && meshes[i].slot.blend === slot.blend) continue;
      this.batches.push(createBatch(meshes.slice(first, i), others));
      first = i;
    }
  }

  matches(attachments: readonly (Attachment | null)[]): boolean {
    for (let i = 0; i < attachments.length; i++) if (this.attachments[i] !== attachments[i]) return false;
    return true;
  }
}

function createBatch(meshes: readonly MeshAttachment[], others: readonly MeshBatches[]): MeshBatch {
  const [{ page, slot }] = meshes;
  const vertexCount = meshes.reduce((sum, { vertices }) => sum + vertices.count, 0);
  const uvs = new Float32Array(vertexCount * 2);
  let offset = 0;
  for (const mesh of meshes) {
    uvs.set(mesh.uvs, offset);
    offset += mesh.uvs.length;
  }
  const indices = others
    .flatMap(({ batches }) => batches)
    .find((part) => hasSameTriangles(part.meshes, meshes))?.indices;
  return { page, blend: slot.blend, meshes, vertexCount, uvs, indices: indices ?? joinTriangles(meshes) };
}

function hasSameTriangles(meshes: readonly MeshAttachment[], others: readonly MeshAttachment[]): boolean {
  if (meshes.length !== others.length) return false;
  return meshes.every(({ triangles, vertices }, i) => {
    return triangles === others[i].triangles && vertices.count === others[i].vertices.count;
  });
}

function joinTriangles(meshes: readonly MeshAttachment[]): Uint16Array<ArrayBuffer> {
  const indices = new Uint16Array(meshes.reduce((sum, { triangles }) => sum + triangles.length, 0));
  let offset = 0;
  let firstVertex = 0;
  for (const { triangles, vertices } of meshes) {
    for (let i = 0; i < triangles.length; i++) indices[offset++] = triangles[i] + firstVertex;
    firstVertex += vertices.count;
  }
  return indices;
}
