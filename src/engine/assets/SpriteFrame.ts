import { RefClass } from '../base/ClassUtils';
import { Rectangle, Texture, type TextureSource } from '../render/pixi';
import { Asset } from './Asset';

export interface FramePlace {
  x: number;
  y: number;
  width: number;
  height: number;
  /** Size before clear edges were cut off, and how far from its left upper corner the rest lies. */
  trim?: { x: number; y: number; width: number; height: number };
  border?: Border;
}

/** The uncut edges of a picture that stretches. */
export interface Border {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const noBorder: Border = { left: 0, top: 0, right: 0, bottom: 0 };

/** A picture, mostly a part of a page that many pictures share. */
@RefClass
export class SpriteFrame extends Asset {
  readonly texture: Texture;
  readonly border: Border;
  /** Size as drawn by the artist. */
  readonly width: number;
  readonly height: number;
  /** The part that is not clear. */
  readonly trimX: number;
  readonly trimY: number;
  readonly trimWidth: number;
  readonly trimHeight: number;

  constructor(source: TextureSource, place: FramePlace) {
    super();
    const { x, y, width, height, trim } = place;
    this.texture = new Texture({ source, frame: new Rectangle(x, y, width, height) });
    this.border = place.border ?? noBorder;
    this.width = trim?.width ?? width;
    this.height = trim?.height ?? height;
    this.trimX = trim?.x ?? 0;
    this.trimY = trim?.y ?? 0;
    this.trimWidth = width;
    this.trimHeight = height;
  }

  /** As the last part of its path says. */
  get name(): string {
    return this.uuid.slice(this.uuid.lastIndexOf('/') + 1).replace(/\.spriteframe$/, '');
  }

  /** For one that is drawn much smaller than it is. Its page keeps them, whichever other pictures of it show. */
  makeMipmaps(): void {
    const { source } = this.texture;
    if (source.autoGenerateMipmaps) return;
    source.autoGenerateMipmaps = true;
    // They are made as the page goes to the graphics card, so one that is there goes again.
    source.unload();
  }

  override release(): void {
    this.texture.destroy();
  }
}
