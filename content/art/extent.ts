import { cached } from '../build/cache';
import { renderSvg, visibleBoundsOf } from '../build/raster';
import { at, svg } from './core';

export interface Extent {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Maximum distance of any drawing from 0, 0 in each direction. */
const MAX_DISTANCE = 360;
const ROUGH_SCALE = 0.25;

/**
 * Approximate bounding box of a drawing. It is measured in a small rendering, so that the exact measurement only has to
 * render this area.
 */
export function roughExtentOf(drawing: string): Extent {
  const size = MAX_DISTANCE * 2 * ROUGH_SCALE;
  const { left, top, width, height } = visibleBoundsOf(
    renderSvg(svg(size, size, at(size / 2, size / 2, drawing, ROUGH_SCALE))),
  );
  return {
    left: (left - 1) / ROUGH_SCALE - MAX_DISTANCE,
    top: (top - 1) / ROUGH_SCALE - MAX_DISTANCE,
    width: (width + 2) / ROUGH_SCALE,
    height: (height + 2) / ROUGH_SCALE,
  };
}

/** Exact bounding box of a drawing, relative to its origin. */
export const extentOf = (drawing: string): Extent =>
  cached(`extent ${drawing}`, () => {
    const { left, top, width, height } = roughExtentOf(drawing);
    const exactBounds = visibleBoundsOf(renderSvg(svg(width, height, drawing, left, top)));
    return { ...exactBounds, left: left + exactBounds.left, top: top + exactBounds.top };
  });
