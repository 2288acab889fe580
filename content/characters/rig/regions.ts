import { at, svg } from '../../art/core';
import { roughExtentOf } from '../../art/extent';
import { blankRaster, copyPixels, type Raster, renderCollectingGarbage, visibleBoundsOf } from '../../build/raster';
import type { NamedDrawing } from './figure';

/** Pixels per unit of a drawing at the highest quality. Each lower quality has half as many as the one above. */
const MAX_SCALE = 2.4;
export const PICTURE_QUALITIES = ['high', 'normal', 'low'] as const;
export type PictureQuality = (typeof PICTURE_QUALITIES)[number];

/** A drawing that has been rendered. */
export interface RenderedDrawing extends PictureBox {
  rasters: Record<PictureQuality, Raster>;
}

/** Name of a picture, and its position and size in the coordinates of the drawing. */
export interface PictureBox {
  name: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Renders named drawings. The keys are the drawings' texts, so equal drawings share a picture. */
export async function renderDrawings(drawings: readonly NamedDrawing[]): Promise<Map<string, RenderedDrawing>> {
  const regions = new Map<string, RenderedDrawing>();
  for (const [name, drawing] of drawings) {
    if (!regions.has(drawing)) regions.set(drawing, { name, ...(await renderDrawing(drawing)) });
  }
  return regions;
}

/** Transparent pixels around a picture. They keep its edges smooth when it is rotated, in every quality. */
const MARGIN = 4;

async function renderDrawing(drawing: string): Promise<Omit<RenderedDrawing, 'name'>> {
  const { left, top, ...size } = roughExtentOf(drawing);
  const [width, height] = [size.width, size.height].map((length) => Math.ceil(length * MAX_SCALE));
  const uncroppedRaster = await renderCollectingGarbage(
    svg(width, height, at(-left * MAX_SCALE, -top * MAX_SCALE, drawing, MAX_SCALE)),
  );
  const bounds = visibleBoundsOf(uncroppedRaster);
  const high = blankRaster(divisibleByFour(bounds.width + MARGIN * 2), divisibleByFour(bounds.height + MARGIN * 2));
  copyPixels(uncroppedRaster, high, MARGIN, MARGIN, bounds.left, bounds.top, bounds.width, bounds.height);
  const normal = halveRaster(high);
  return {
    x: left + (bounds.left - MARGIN) / MAX_SCALE,
    y: top + (bounds.top - MARGIN) / MAX_SCALE,
    width: high.width / MAX_SCALE,
    height: high.height / MAX_SCALE,
    rasters: { high, normal, low: halveRaster(normal) },
  };
}

const divisibleByFour = (length: number) => Math.ceil(length / 4) * 4;

/** Returns the same picture at half the width and half the height. */
function halveRaster({ width, pixels, height }: Raster): Raster {
  const halvedRaster = blankRaster(width / 2, height / 2);
  const row = width * 4;
  for (let y = 0, to = 0; y < halvedRaster.height; y++) {
    for (let x = 0; x < halvedRaster.width; x++) {
      const from = y * 2 * row + x * 8;
      for (let channel = from; channel < from + 4; channel++, to++) {
        halvedRaster.pixels[to] =
          (pixels[channel] + pixels[channel + 4] + pixels[channel + row] + pixels[channel + row + 4] + 2) >> 2;
      }
    }
  }
  return halvedRaster;
}
