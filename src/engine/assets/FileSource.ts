import { ImageSource, type TextureSource } from '../render/pixi';
import { resolutionOf } from './BundleIndex';
import { download } from './download';
import { drawSvg } from './drawSvg';
import { DecodeError } from './retryLater';

/** Where the store's files come from: the page's server, or a folder in tests. */
export interface FileSource {
  /** Whether pictures are wanted in twice their size, where they exist so. */
  readonly prefersHighRes?: boolean;
  bytes(url: string): Promise<Uint8Array>;
  /** A picture, ready to be drawn. */
  image(url: string): Promise<TextureSource>;
}

/** Files of the server that served the page, or of another one when the address is a full one. */
export class WebFiles implements FileSource {
  constructor(
    private readonly base: string,
    readonly prefersHighRes = false,
  ) {}

  bytes(url: string): Promise<Uint8Array<ArrayBuffer>> {
    return download(/^https?:/.test(url) ? url : this.base + url);
  }

  async image(url: string): Promise<TextureSource> {
    const file = await this.bytes(url);
    const isDrawing = url.endsWith('.svg');
    const resolution = isDrawing && this.prefersHighRes ? 2 : resolutionOf(url);
    try {
      const picture = isDrawing ? await drawSvg(file, resolution) : new Blob([file]);
      const resource = await createImageBitmap(picture, { premultiplyAlpha: 'premultiply' });
      return new ImageSource({ resource, resolution, alphaMode: 'premultiplied-alpha' });
    } catch (cause) {
      throw new DecodeError(`${url}: ${cause instanceof Error ? cause.message : cause}`);
    }
  }
}
