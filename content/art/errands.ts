import { at, boxOutline, clip, gradient, INK, path, rect } from './core';
import * as scenery from './scenery';

/**
 * Size of the road scene in the upper part of a window. `strip` is the height of `roadStrip`, a flatter version of the
 * scene.
 */
export const ROAD = { width: 604, height: 312, strip: 180 } as const;

const { width, height } = ROAD;
const ground = height - 54;

const landscape = () =>
  rect(
    0,
    0,
    width,
    height,
    0,
    gradient([
      [0, '#6CC8F5'],
      [0.7, '#D6F2FC'],
    ]),
  ) +
  at(410, 140, scenery.rays(420, 16, '#fff', 0.3)) +
  at(72, 46, scenery.cloud(), 0.6) +
  at(530, 66, scenery.cloud(), 0.5) +
  at(242, ground - 28, scenery.castle(), 0.42) +
  path(
    `M0 ${ground - 22}Q162 ${ground - 58} 342 ${ground - 26}T${width} ${ground - 34}V${height}H0Z`,
    gradient(['#A9DC6A', '#7CC251']),
  ) +
  path(`M0 ${ground + 4}Q302 ${ground - 20} ${width} ${ground + 4}V${height}H0Z`, gradient(['#F5DC9C', '#E5BE74'])) +
  rect(0, height - 4.5, width, 4.5, 0, INK);

/** Road scene with round upper corners that fit into a window. */
export const road = () => clip(boxOutline(0, 0, width, height + 30, 20), landscape());

export const roadStrip = () => at(0, ROAD.strip - height, landscape()) + rect(0, 0, width, 4.5, 0, INK);
