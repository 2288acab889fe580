import { BATTLE_THEMES, distantMountains, field, GROUND_DEPTH, ground, hills, REPEAT_WIDTH } from '../battleLandscapes';
import { at, gradient, rect } from '../core';
import { centeredPicture, type Picture, picture, placeOnHomePage, tiledPicture } from '../picture';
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
  ...Object.entries(BATTLE_THEMES).flatMap(([name, theme]) => {
    const path = `battle/ui/place/${name}`;
    return [
      ...placeOnHomePage([tiledPicture(`${path}/sky`, 8, 256, rect(0, 0, 8, 256, 0, gradient(theme.sky)))]),
      tiledPicture(`${path}/far`, REPEAT_WIDTH, 220, distantMountains(theme)),
      tiledPicture(`${path}/hills`, REPEAT_WIDTH, 180, hills(theme)),
      tiledPicture(`${path}/ground`, REPEAT_WIDTH, GROUND_DEPTH, ground(theme)),
      picture(`${path}/field`, 780, 470, at(0, 1, field(theme))),
    ];
  }),
  centeredPicture('battle/ui/place/sun', 400, 400, halos(SUN_RINGS)),
  centeredPicture('battle/ui/place/cloud', 130, 80, at(0, 16, cloud())),
] satisfies Picture[];
