import { BufferImageSource, Texture } from '../render/pixi';
import { redrawQueue } from '../render/redrawQueue';
import { type AllocatedRect, ShelfPacker } from './ShelfPacker';

const PAGE_SIZE = 2048;

/**
 * A texture that is filled with letters. Its pixels are also kept in main memory. A new letter therefore uploads only
 * its own rows, and the whole texture can be restored after a loss of the graphics context.
 */
export class GlyphPage {
  static readonly size = PAGE_SIZE;

  private readonly pixels = new Uint32Array(PAGE_SIZE * PAGE_SIZE);
  private readonly source = new BufferImageSource({
    resource: new Uint8Array(this.pixels.buffer),
    width: PAGE_SIZE,
    height: PAGE_SIZE,
    format: 'rgba8unorm',
    alphaMode: 'premultiplied-alpha',
  });
  readonly texture = new Texture({ source: this.source });
  private readonly packer = new ShelfPacker(PAGE_SIZE);
  private firstChangedRow = PAGE_SIZE;
  private changedRowsEnd = 0;

  allocate(width: number, height: number): AllocatedRect | null {
    return this.packer.allocate(width, height);
  }

  freeRect(rect: AllocatedRect): void {
    this.packer.freeRect(rect);
  }

  /** Copies the picture of a letter to the texture. `image` must have premultiplied alpha. */
  write({ x, y }: AllocatedRect, image: Uint32Array, width: number, height: number): void {
    for (let row = 0; row < height; row++) {
      this.pixels.set(image.subarray(row * width, (row + 1) * width), (y + row) * PAGE_SIZE + x);
    }
    if (this.changedRowsEnd === 0) redrawQueue.repaintLast(this);
    this.firstChangedRow = Math.min(this.firstChangedRow, y);
    this.changedRowsEnd = Math.max(this.changedRowsEnd, y + height);
  }

  /** Uploads the rows that were written since the last upload. */
  paint(): void {
    this.source.update(this.firstChangedRow * PAGE_SIZE, this.changedRowsEnd * PAGE_SIZE);
    this.firstChangedRow = PAGE_SIZE;
    this.changedRowsEnd = 0;
  }

  destroy(): void {
    this.texture.destroy(true);
  }
}
