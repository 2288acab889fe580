import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import { blankRaster, copyPixels, type Raster } from './raster';

export interface PackedPage<Picture> {
  raster: Raster;
  places: { picture: Picture; x: number; y: number }[];
}

const GAP = 2;

/** Packs pictures onto as few pages as possible. */
export function packPictures<Picture extends { raster: Raster }>(
  pictures: readonly Picture[],
  maxPageSize = 2048,
): PackedPage<Picture>[] {
  const packer = new MaxRectsPacker(maxPageSize, maxPageSize, GAP, { pot: false, border: GAP, allowRotation: false });
  const largestFirst = [...pictures].sort((a, b) => b.raster.pixels.length - a.raster.pixels.length);
  for (const picture of largestFirst) packer.add(picture.raster.width, picture.raster.height, picture);
  return packer.bins.map(({ width, height, rects }) => {
    const raster = blankRaster(width, height);
    const places = rects.map(({ x, y, data }) => ({ picture: data as Picture, x, y }));
    for (const { picture, x, y } of places) copyWithEdges(picture.raster, raster, x, y);
    return { raster, places };
  });
}

/**
 * Copies a picture and repeats its edge pixels around it, so that a stretched picture doesn't blend with its neighbours
 * on the page.
 */
export function copyWithEdges(picture: Raster, page: Raster, x: number, y: number) {
  const { width, height } = picture;
  for (const left of [-1, 1, 0]) copyPixels(picture, page, x + left, y);
  copyPixels(page, page, x - 1, y - 1, x - 1, y, width + 2, 1);
  copyPixels(page, page, x - 1, y + height, x - 1, y + height - 1, width + 2, 1);
}
