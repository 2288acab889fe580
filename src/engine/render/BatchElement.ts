import type { Batcher, BLEND_MODES, Matrix, Texture } from './pixi';
import type { View } from './View';

export enum ShaderEffect {
  Normal = 0,
  Grey = 2,
  /** A silhouette. */
  Black = 3,
  /** For shapes in the stencil: what is more than half clear is left out. */
  Cutout = 4,
  Dark = 5,
  /** As if struck by lightning. */
  Flash = 6,
}

/**
 * What a node draws with one texture. Coordinates are those of the node, y up. Pieces of all nodes share one batch, so
 * that a screen full of sprites, texts and characters is a few draw calls.
 */
abstract class BasePiece {
  readonly batcherName = 'pieces';
  readonly topology = 'triangle-list';
  /** None: the node's own. */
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

/** A whole texture in a rectangle. */
export class Quad extends BasePiece {
  readonly packAsQuad = true;
  readonly attributeSize = 4;
  readonly indexSize = 6;
  /** `minY` is where the upper edge of the picture goes. */
  readonly bounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
}

/** Any number of triangles. The arrays may be longer than what is in use. */
export class Mesh extends BasePiece {
  readonly packAsQuad = false;
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  /** Vertices in use. */
  attributeSize = 0;
  /** Indices in use. */
  indexSize = 0;
  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  indices = new Uint16Array(0);
  /** One colour for each vertex (0xAABBGGRR), multiplied with the node's own; none means white. */
  colors: Uint32Array | null = null;

  /** Makes room; what the arrays held is gone when they grow. */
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
