import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import { blank, copy, type Raster } from './raster';

export interface Page<Picture> {
  raster: Raster;
  places: { picture: Picture; x: number; y: number }[];
}

const GAP = 2;

/** Packs pictures onto as few pages as possible. */
export function pack<Picture extends { raster: Raster }>(
  pictures: readonly Picture[],
  maxPageSize = 2048,
): Page<Picture>[] {
  const packer = new MaxRectsPacker(maxPageSize, maxPageSize, GAP, { pot: false, border: GAP, allowRotation: false });
  const byArea = [...pictures].sort((a, b) => b.raster.pixels.length - a.raster.pixels.length);
  for (const picture of byArea) packer.add(picture.raster.width, picture.raster.height, picture);
  return packer.bins.map(({ width, height, rects }) => {
    const raster = blank(width, height);
    const places = rects.map(({ x, y, data }) => ({ picture: data as Picture, x, y }));
    for (const { picture, x, y } of places) lay(picture.raster, raster, x, y);
    return { raster, places };
  });
}

/**
 * Copies a picture and repeats its edge pixels around it, so that a stretched picture doesn't blend with its neighbours
 * on the page.
 */
export function lay(picture: Raster, page: Raster, x: number, y: number) {
  const { width, height } = picture;
  for (const left of [-1, 1, 0]) copy(picture, page, x + left, y);
  copy(page, page, x - 1, y - 1, x - 1, y, width + 2, 1);
  copy(page, page, x - 1, y + height, x - 1, y + height - 1, width + 2, 1);
}
