import { RefClass } from '../base/ClassUtils';
import type { TextureSource } from '../render/pixi';
import { Asset } from './Asset';

@RefClass
export class JsonAsset extends Asset {
  constructor(readonly json: unknown) {
    super();
  }
}

@RefClass
export class TextAsset extends Asset {
  constructor(readonly text: string) {
    super();
  }
}

@RefClass
export class BytesAsset extends Asset {
  constructor(readonly bytes: Uint8Array) {
    super();
  }
}

/** A whole image file: a single picture, or an atlas page that contains many. */
@RefClass
export class TextureAsset extends Asset {
  constructor(readonly source: TextureSource) {
    super();
  }

  override release(): void {
    this.source.destroy();
  }
}
