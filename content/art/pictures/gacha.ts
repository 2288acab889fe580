import { roundButtonFace } from '../boxes';
import { at, rect } from '../core';
import {
  blade,
  fishingLine,
  GRASS_STRIPS,
  grass,
  horizon,
  pawGrip,
  pier,
  rod,
  SWAY_MARGIN,
  sausage,
  sausageChain,
  topOfGrass,
} from '../fishing';
import { TEAL } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, tiledPicture } from '../picture';
import { halos } from '../scenery';
import { sticker } from '../stickers';

const uiPath = (name: string) => `gacha/ui/${name}`;

/** Extra sky for tall screens. */
const EXTRA_HEIGHT = 160;

/** Soft light, made of 16 thin rings. */
const GLOW_RINGS = Array.from({ length: 16 }, (_, i) => [124 - 7 * i, 0.085] as const);

const grassPicture = (i: number) => {
  const strip = GRASS_STRIPS[i];
  const top = topOfGrass(strip);
  return picture(
    uiPath(`grass${i + 1}`),
    720 + 2 * SWAY_MARGIN,
    strip.bottom - top,
    at(SWAY_MARGIN, -top, grass(strip)),
  );
};

/** Pictures of the screen where the player gets new heroes. It shows this as fishing in a meadow. */
export default placeOnPage('gacha', [
  picture(uiPath('horizon'), 720, 700 + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, horizon(EXTRA_HEIGHT))),
  // Background beyond the scene on very tall screens. Its upper half has the colour of the sky, its lower half that of
  // the grass.
  tiledPicture(uiPath('far'), 8, 64, rect(0, 0, 8, 32, 0, '#3AA9EE') + rect(0, 32, 8, 32, 0, '#2F7A34')),
  ...GRASS_STRIPS.map((_, i) => grassPicture(i)),
  centeredPicture(uiPath('glow'), 250, 250, halos(GLOW_RINGS, '#FFFFFF')),
  picture(uiPath('pier'), 260, 214, at(256, 2, pier())),
  picture(uiPath('rod'), 396, 376, at(14, 346, rod())),
  centeredPicture(uiPath('grip'), 36, 36, pawGrip()),
  picture(uiPath('line'), 6, 100, at(3, 0, fishingLine())),
  centeredPicture(uiPath('sausage'), 118, 42, sausage()),
  centeredPicture(uiPath('chain'), 366, 62, sausageChain(366)),
  centeredPicture(uiPath('blade'), 24, 56, blade()),
  centeredPicture(
    uiPath('preview'),
    84,
    88,
    roundButtonFace(36, TEAL, 4.5) + sticker('magnifying-glass-tilted-left', 50),
  ),
]) satisfies Picture[];
