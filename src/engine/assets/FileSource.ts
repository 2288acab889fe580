import { ImageSource, type TextureSource } from '../render/pixi';
import { resolutionOf } from './BundleIndex';
import { download } from './download';
import { drawSvg } from './drawSvg';
import { DecodeError } from './retryLater';

/** Source of the asset store's files: the page's server, or a folder in tests. */
export interface FileSource {
  /** Whether to load pictures in double resolution where they exist. */
  readonly prefersHighRes?: boolean;
  bytes(url: string): Promise<Uint8Array>;
  /** Loads a picture, ready to be drawn. */
  image(url: string): Promise<TextureSource>;
}

/** Loads files from the server of the page, or from another one if the URL is absolute. */
export class WebFiles implements FileSource {
  constructor(
    private readonly baseUrl: string,
    readonly prefersHighRes = false,
  ) {}

  bytes(url: string): Promise<Uint8Array<ArrayBuffer>> {
    return download(/^https?:/.test(url) ? url : this.baseUrl + url);
  }

  async image(url: string): Promise<TextureSource> {
    const file = await this.bytes(url);
    const isSvg = url.endsWith('.svg');
    const resolution = isSvg && this.prefersHighRes ? 2 : resolutionOf(url);
    try {
      const picture = isSvg ? await drawSvg(file, resolution) : new Blob([file]);
      const resource = await createImageBitmap(picture, { premultiplyAlpha: 'premultiply' });
      return new ImageSource({ resource, resolution, alphaMode: 'premultiplied-alpha' });
    } catch (cause) {
      throw new DecodeError(`${url}: ${cause instanceof Error ? cause.message : cause}`);
    }
  }
}
