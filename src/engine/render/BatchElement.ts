import type { Batcher, BLEND_MODES, Matrix, Texture } from './pixi';
import type { View } from './View';

export enum ShaderEffect {
  Normal = 0,
  Grey = 2,
  /** Shows only a black silhouette. */
  Black = 3,
  /** Leaves out pixels that are more than half transparent. Used for the shapes of masks. */
  Cutout = 4,
  Dark = 5,
  /** Almost white, as if struck by lightning. */
  Flash = 6,
}

/**
 * Triangles that a node draws with one texture, in the node's space with y up. All nodes share one batch, so that a
 * screen full of sprites, texts and characters needs only a few draw calls.
 */
abstract class BaseElement {
  readonly batcherName = 'elements';
  readonly topology = 'triangle-list';
  /** Blend mode of the triangles. Null uses the blend mode of the node. */
  blend: BLEND_MODES | null = null;
  effect = ShaderEffect.Normal;

  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batcher['batches'][number];

  constructor(
    readonly view: View,
    public texture: Texture,
  ) {}

  get transform(): Matrix {
    return this.view.groupTransform;
  }

  get color(): number {
    return this.view.groupColorAlpha;
  }

  get blendMode(): BLEND_MODES {
    return this.blend ?? this.view.groupBlendMode;
  }
}

/** A rectangle that shows a whole texture. */
export class Quad extends BaseElement {
  readonly packAsQuad = true;
  readonly attributeSize = 4;
  readonly indexSize = 6;
  /** Edges of the rectangle. Because y points up, `minY` is the upper edge and greater than `maxY`. */
  readonly bounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
}

/** Any number of triangles. The arrays may be longer than the part in use. */
export class Mesh extends BaseElement {
  readonly packAsQuad = false;
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  /** Number of vertices in use. */
  attributeSize = 0;
  /** Number of indices in use. */
  indexSize = 0;
  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  indices = new Uint16Array(0);
  /** Colour of each vertex (0xAABBGGRR), multiplied by the colour of the node. Null means white. */
  colors: Uint32Array | null = null;

  /** Enlarges the arrays if necessary. Their content is lost when they grow. */
  reserve(vertices: number, indices: number, colored = false): void {
    if (this.positions.length < vertices * 2) {
      this.positions = new Float32Array(vertices * 2);
      this.uvs = new Float32Array(vertices * 2);
    }
    if (this.indices.length < indices) this.indices = new Uint16Array(indices);
    if (colored && (this.colors?.length ?? 0) < vertices) this.colors = new Uint32Array(vertices);
  }
}

export type BatchElement = Quad | Mesh;
