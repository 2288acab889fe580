import { BufferImageSource, Texture } from '../render/pixi';
import { redrawQueue } from '../render/redrawQueue';
import { type AllocatedRect, ShelfPacker } from './ShelfPacker';

const pageSize = 2048;

/**
 * A texture that is filled with letters. Its pixels are also kept in memory: a new letter uploads only its own rows,
 * and everything can be uploaded again after the graphics context was lost.
 */
export class GlyphPage {
  static readonly size = pageSize;

  private readonly pixels = new Uint32Array(pageSize * pageSize);
  private readonly source = new BufferImageSource({
    resource: new Uint8Array(this.pixels.buffer),
    width: pageSize,
    height: pageSize,
    format: 'rgba8unorm',
    alphaMode: 'premultiplied-alpha',
  });
  readonly texture = new Texture({ source: this.source });
  private readonly packer = new ShelfPacker(pageSize);
  private firstRow = pageSize;
  private endRow = 0;

  take(width: number, height: number): AllocatedRect | null {
    return this.packer.take(width, height);
  }

  freeRect(rect: AllocatedRect): void {
    this.packer.freeRect(rect);
  }

  /** `image` has premultiplied alpha. */
  write({ x, y }: AllocatedRect, image: Uint32Array, width: number, height: number): void {
    for (let row = 0; row < height; row++) {
      this.pixels.set(image.subarray(row * width, (row + 1) * width), (y + row) * pageSize + x);
    }
    if (this.endRow === 0) redrawQueue.finish(this);
    this.firstRow = Math.min(this.firstRow, y);
    this.endRow = Math.max(this.endRow, y + height);
  }

  /** Uploads the rows that were written since the last upload. */
  paint(): void {
    this.source.update(this.firstRow * pageSize, this.endRow * pageSize);
    this.firstRow = pageSize;
    this.endRow = 0;
  }

  destroy(): void {
    this.texture.destroy(true);
  }
}
