import { at, gradient, rect } from '../core';
import { centered, onHomePage, type Picture, picture, tile } from '../picture';
import { far, field, GROUND, ground, hills, REPEAT_WIDTH, THEMES } from '../places';
import { cloud, halos } from '../scenery';

const SUN_RINGS = [
  [190, 0.1],
  [160, 0.12],
  [130, 0.15],
  [102, 0.2],
  [78, 0.3],
  [54, 0.95],
] as const;

/** Landscapes in layers. The more distant a layer is, the slower it scrolls. */
export default [
  ...Object.entries(THEMES).flatMap(([name, theme]) => {
    const path = `battle/ui/place/${name}`;
    return [
      ...onHomePage([tile(`${path}/sky`, 8, 256, rect(0, 0, 8, 256, 0, gradient(theme.sky)))]),
      tile(`${path}/far`, REPEAT_WIDTH, 220, far(theme)),
      tile(`${path}/hills`, REPEAT_WIDTH, 180, hills(theme)),
      tile(`${path}/ground`, REPEAT_WIDTH, GROUND, ground(theme)),
      picture(`${path}/field`, 780, 470, at(0, 1, field(theme))),
    ];
  }),
  centered('battle/ui/place/sun', 400, 400, halos(SUN_RINGS)),
  centered('battle/ui/place/cloud', 130, 80, at(0, 16, cloud())),
] satisfies Picture[];
