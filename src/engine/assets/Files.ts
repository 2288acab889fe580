import { ImageSource, type TextureSource } from '../render/pixi';

/** Where the store's files come from: the page's server, or a folder in tests. */
export interface Files {
  bytes(url: string): Promise<Uint8Array>;
  /** A picture, ready to be drawn. */
  image(url: string): Promise<TextureSource>;
}

/** Files of the server that served the page, or of another one when the address is a full one. */
export class WebFiles implements Files {
  constructor(private readonly base: string) {}

  async bytes(url: string): Promise<Uint8Array> {
    return new Uint8Array(await (await this.fetch(url)).arrayBuffer());
  }

  async image(url: string): Promise<TextureSource> {
    const blob = await (await this.fetch(url)).blob();
    const resource = await createImageBitmap(blob, { premultiplyAlpha: 'premultiply' });
    return new ImageSource({ resource, alphaMode: 'premultiplied-alpha' });
  }

  private async fetch(url: string): Promise<Response> {
    const response = await fetch(/^https?:/.test(url) ? url : this.base + url);
    if (!response.ok) throw new Error(`${url}: the server answered ${response.status}`);
    return response;
  }
}
