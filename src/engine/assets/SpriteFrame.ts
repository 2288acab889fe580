import { RefClass } from '../base/ClassUtils';
import { Rectangle, Texture, type TextureSource } from '../render/pixi';
import { Asset } from './Asset';

export interface FrameRegion {
  x: number;
  y: number;
  width: number;
  height: number;
  /**
   * Offset of the visible part from the upper left corner of the original picture, and size of the original including
   * transparent edges.
   */
  trim?: { x: number; y: number; width: number; height: number };
  border?: Border;
}

/** Widths of the edges that keep their size when a picture is stretched. */
export interface Border {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const NO_BORDER: Border = { left: 0, top: 0, right: 0, bottom: 0 };

/** A picture. Usually it is a part of an atlas page, which contains many pictures. */
@RefClass
export class SpriteFrame extends Asset {
  readonly texture: Texture;
  readonly border: Border;
  /** Original width of the picture, including transparent edges. */
  readonly width: number;
  readonly height: number;
  /** Left edge of the part that remains without transparent edges. */
  readonly trimX: number;
  /** Top edge of the part that remains without transparent edges. */
  readonly trimY: number;
  /** Width of the part that remains without transparent edges. */
  readonly trimWidth: number;
  /** Height of the part that remains without transparent edges. */
  readonly trimHeight: number;

  constructor(source: TextureSource, region: FrameRegion) {
    super();
    const { x, y, width, height, trim } = region;
    this.texture = new Texture({ source, frame: new Rectangle(x, y, width, height) });
    this.border = region.border ?? NO_BORDER;
    this.width = trim?.width ?? width;
    this.height = trim?.height ?? height;
    this.trimX = trim?.x ?? 0;
    this.trimY = trim?.y ?? 0;
    this.trimWidth = width;
    this.trimHeight = height;
  }

  /** Last part of the path. */
  get name(): string {
    return this.uuid.slice(this.uuid.lastIndexOf('/') + 1).replace(/\.spriteframe$/, '');
  }

  /**
   * Makes a picture look better when it is drawn much smaller than its original size. Affects all pictures on the same
   * atlas page.
   */
  makeMipmaps(): void {
    const { source } = this.texture;
    if (source.autoGenerateMipmaps) return;
    source.autoGenerateMipmaps = true;
    // Mipmaps are created while a texture is uploaded to the graphics card. Unloading the texture causes a new upload.
    source.unload();
  }

  override release(): void {
    this.texture.destroy();
  }
}
