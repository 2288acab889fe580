/*
 * Hands the drawn parts to the meshes of a view, one mesh for each part in use. Meshes are kept
 * between calls, and the view is rebuilt only if a texture, blend mode or index list differs from
 * the last call.
 */
import { Mesh } from '../../render/BatchElement';
import type { Texture } from '../../render/pixi';
import type { View } from '../../render/View';
import type { SkeletonGeometry } from './SkeletonGeometry';

/** Shows the triangles of a skeleton on the view of a node. */
export class SkeletonMeshes {
  private meshes: readonly Mesh[] = [];

  show({ parts, count }: SkeletonGeometry, textures: readonly Texture[], view: View): readonly Mesh[] {
    const { meshes } = this;
    if (meshes.length !== count) {
      // Existing meshes keep their places: going from 2 parts to 3 creates only the third.
      this.meshes = Array.from({ length: count }, (_, i) => meshes[i] ?? new Mesh(view, textures[parts[i].page]));
    }
    let isSame = true;
    for (let i = 0; i < count; i++) {
      const part = parts[i];
      const mesh = this.meshes[i];
      const texture = textures[part.page];
      // Has to compare before the assignments below overwrite the old values. New positions or
      // colours alone don't count as a difference.
      isSame &&= mesh.texture === texture && mesh.blend === part.blend;
      isSame &&= mesh.indices === part.indices && mesh.indexSize === part.indexCount;
      part.collapseTransparent();
      mesh.texture = texture;
      mesh.blend = part.blend;
      mesh.attributeSize = part.vertexCount;
      mesh.indexSize = part.indexCount;
      mesh.positions = part.positions;
      mesh.uvs = part.uvs;
      mesh.indices = part.indices;
      mesh.colors = part.colors;
    }
    if (!isSame) view.rebuild();
    return this.meshes;
  }
}
