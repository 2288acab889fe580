import { expect, test } from 'vitest';
import { type AllocatedRect, ShelfPacker } from './ShelfPacker';

test('rectangles never overlap, and all space can be freed again', () => {
  const size = 256;
  const packer = new ShelfPacker(size);
  const heightsByRect = new Map<AllocatedRect, number>();
  let seed = 7;
  const random = (limit: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % limit;
  };
  const isFree = ({ x, y, width }: AllocatedRect, height: number) =>
    [...heightsByRect].every(([t, h]) => x + width <= t.x || t.x + t.width <= x || y + height <= t.y || t.y + h <= y);
  for (let i = 0; i < 3000; i++) {
    const height = 5 + random(40);
    const rect = packer.allocate(5 + random(40), height);
    if (rect) {
      expect(isFree(rect, height) && rect.x + rect.width <= size && rect.y + height <= size).toBe(true);
      heightsByRect.set(rect, height);
    }
    if (rect && random(3) > 0) continue;
    const old = [...heightsByRect.keys()][random(heightsByRect.size)];
    heightsByRect.delete(old);
    packer.freeRect(old);
  }
  for (const rect of heightsByRect.keys()) packer.freeRect(rect);
  expect(packer.allocate(size, size)).toEqual({ x: 0, y: 0, width: size });
});
