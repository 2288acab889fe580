import { BufferImageSource, Texture } from '../render/pixi';
import { redrawQueue } from '../render/redrawQueue';
import { type AllocatedRect, ShelfPacker } from './ShelfPacker';

const size = 2048;

/**
 * A texture that is filled with letters. Its pixels are also kept in memory: a new letter uploads only its own rows,
 * and everything can be uploaded again after the graphics context was lost.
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

  take(width: number, height: number): AllocatedRect | null {
    return this.packer.take(width, height);
  }

  freeRect(spot: AllocatedRect): void {
    this.packer.freeRect(spot);
  }

  /** `image` has premultiplied alpha. */
  write({ x, y }: AllocatedRect, image: Uint32Array, width: number, height: number): void {
    for (let row = 0; row < height; row++) {
      this.pixels.set(image.subarray(row * width, (row + 1) * width), (y + row) * size + x);
    }
    if (this.endRow === 0) redrawQueue.finish(this);
    this.firstRow = Math.min(this.firstRow, y);
    this.endRow = Math.max(this.endRow, y + height);
  }

  /** Uploads the rows that were written since the last upload. */
  paint(): void {
    this.source.update(this.firstRow * size, this.endRow * size);
    this.firstRow = size;
    this.endRow = 0;
  }

  destroy(): void {
    this.texture.destroy(true);
  }
}
