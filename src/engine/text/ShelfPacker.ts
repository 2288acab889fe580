interface FreeRange {
  x: number;
  width: number;
}

interface Shelf {
  y: number;
  height: number;
  /** Free ranges, from left to right. */
  freeRanges: FreeRange[];
}

/** An allocated rectangle. */
export interface AllocatedRect {
  x: number;
  y: number;
  width: number;
}

/** Heights are rounded up to multiples of this, so that a freed rectangle is likely to fit the next letter. */
const HEIGHT_STEP = 8;

/** Allocates and frees small rectangles on a square surface. */
export class ShelfPacker {
  private readonly shelves: Shelf[] = [];
  private bottom = 0;

  constructor(private readonly size: number) {}

  allocate(width: number, height: number): AllocatedRect | null {
    const roundedHeight = Math.ceil(height / HEIGHT_STEP) * HEIGHT_STEP;
    const shelf =
      this.findShelf(width, roundedHeight, roundedHeight) ??
      this.addShelf(roundedHeight) ??
      this.findShelf(width, roundedHeight);
    const range = shelf?.freeRanges.find((g) => g.width >= width);
    if (!shelf || !range) return null;
    const rect = { x: range.x, y: shelf.y, width };
    range.x += width;
    range.width -= width;
    if (range.width === 0) shelf.freeRanges.splice(shelf.freeRanges.indexOf(range), 1);
    return rect;
  }

  freeRect({ x, y, width }: AllocatedRect): void {
    const { freeRanges } = this.shelves.find((shelf) => shelf.y === y)!;
    let next = freeRanges.findIndex((range) => range.x > x);
    if (next < 0) next = freeRanges.length;
    const left = freeRanges[next - 1];
    const right = freeRanges[next];
    const joinsLeft = left?.x + left?.width === x;
    const joinsRight = x + width === right?.x;
    if (joinsLeft && joinsRight) {
      left.width += width + right.width;
      freeRanges.splice(next, 1);
    } else if (joinsLeft) {
      left.width += width;
    } else if (joinsRight) {
      right.x = x;
      right.width += width;
    } else {
      freeRanges.splice(next, 0, { x, width });
    }
    this.dropEmptyShelves();
  }

  private findShelf(width: number, height: number, maxHeight = Number.POSITIVE_INFINITY): Shelf | undefined {
    let best: Shelf | undefined;
    for (const shelf of this.shelves) {
      if (shelf.height < height || shelf.height > maxHeight || (best && best.height <= shelf.height)) continue;
      if (shelf.freeRanges.some((range) => range.width >= width)) best = shelf;
    }
    return best;
  }

  private addShelf(height: number): Shelf | undefined {
    if (this.bottom + height > this.size) return undefined;
    const shelf = { y: this.bottom, height, freeRanges: [{ x: 0, width: this.size }] };
    this.shelves.push(shelf);
    this.bottom += height;
    return shelf;
  }

  /** Frees the empty shelves at the end of the surface, so that shelves of another height can use the space. */
  private dropEmptyShelves(): void {
    for (let last = this.shelves.at(-1); last?.freeRanges[0]?.width === this.size; last = this.shelves.at(-1)) {
      this.shelves.pop();
      this.bottom = last.y;
    }
  }
}
