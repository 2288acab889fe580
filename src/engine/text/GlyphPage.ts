import { BufferImageSource, Texture } from '../render/pixi';
import { redrawQueue } from '../render/redrawQueue';
import { ShelfPacker, type Spot } from './ShelfPacker';

const size = 2048;

/**
 * A texture full of letters. Its pixels stay in memory: a new letter uploads only the rows that it touches, and a lost
 * drawing context gets everything again.
 */
export class GlyphPage {
  static readonly size = size;

  private readonly pixels = new Uint32Array(size * size);
  private readonly source = new BufferImageSource({
    resource: new Uint8Array(this.pixels.buffer),
    width: size,
    height: size,
    format: 'rgba8unorm',
    alphaMode: 'premultiplied-alpha',
  });
  readonly texture = new Texture({ source: this.source });
  private readonly packer = new ShelfPacker(size);
  private firstRow = size;
  private endRow = 0;

  take(width: number, height: number): Spot | null {
    return this.packer.take(width, height);
  }

  giveBack(spot: Spot): void {
    this.packer.giveBack(spot);
  }

  /** `image` holds pixels with their alpha multiplied in. */
  write({ x, y }: Spot, image: Uint32Array, width: number, height: number): void {
    for (let row = 0; row < height; row++) {
      this.pixels.set(image.subarray(row * width, (row + 1) * width), (y + row) * size + x);
    }
    if (this.endRow === 0) redrawQueue.finish(this);
    this.firstRow = Math.min(this.firstRow, y);
    this.endRow = Math.max(this.endRow, y + height);
  }

  /** Uploads what was written since the last time. */
  paint(): void {
    this.source.update(this.firstRow * size, this.endRow * size);
    this.firstRow = size;
    this.endRow = 0;
  }

  destroy(): void {
    this.texture.destroy(true);
  }
}
