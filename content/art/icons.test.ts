import { expect, test } from 'vitest';
import { renderSvg } from '../build/raster';
import { svg } from './core';
import { ICONS } from './icons';

test('every icon fits into its 96 × 96 picture', () => {
  // Width of the margin around the picture, which has to stay empty.
  const margin = 16;
  const size = 96 + 2 * margin;
  const isOutside = (i: number) => i < margin || i >= size - margin;
  const tooLargeIcons = Object.keys(ICONS).filter((name) => {
    const { pixels } = renderSvg(svg(size, size, ICONS[name], -size / 2, -size / 2));
    return pixels.some((value, i) => {
      const at = i >> 2;
      return i % 4 === 3 && value > 40 && (isOutside(at % size) || isOutside(Math.floor(at / size)));
    });
  });
  expect(tooLargeIcons).toEqual([]);
});
