import { roundButtonFace } from '../boxes';
import { at, rect } from '../core';
import {
  blade,
  fishingLine,
  grass,
  grip,
  horizon,
  MEADOWS,
  pier,
  rod,
  SWAY,
  sausage,
  sausageChain,
  topOf,
} from '../fishing';
import { TEAL } from '../palette';
import { centered, onPage, type Picture, picture, tile } from '../picture';
import { halos } from '../scenery';
import { sticker } from '../stickers';

const uiPath = (name: string) => `gacha/ui/${name}`;

/** Extra sky for tall screens. */
const EXTRA_HEIGHT = 160;

/** Soft light, made of 16 thin rings. */
const GLOW_RINGS = Array.from({ length: 16 }, (_, i) => [124 - 7 * i, 0.085] as const);

const grassPicture = (i: number) => {
  const strip = MEADOWS[i];
  const top = topOf(strip);
  return picture(uiPath(`grass${i + 1}`), 720 + 2 * SWAY, strip.end - top, at(SWAY, -top, grass(strip)));
};

/** Drawing new heroes, shown as fishing in a meadow. */
export default onPage('gacha', [
  picture(uiPath('horizon'), 720, 700 + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, horizon(EXTRA_HEIGHT))),
  // Colours beyond the scene on very tall screens: sky above, grass below.
  tile(uiPath('far'), 8, 64, rect(0, 0, 8, 32, 0, '#3AA9EE') + rect(0, 32, 8, 32, 0, '#2F7A34')),
  ...MEADOWS.map((_, i) => grassPicture(i)),
  centered(uiPath('glow'), 250, 250, halos(GLOW_RINGS, '#FFFFFF')),
  picture(uiPath('pier'), 260, 214, at(256, 2, pier())),
  picture(uiPath('rod'), 396, 376, at(14, 346, rod())),
  centered(uiPath('grip'), 36, 36, grip()),
  picture(uiPath('line'), 6, 100, at(3, 0, fishingLine())),
  centered(uiPath('sausage'), 118, 42, sausage()),
  centered(uiPath('chain'), 366, 62, sausageChain(366)),
  centered(uiPath('blade'), 24, 56, blade()),
  centered(uiPath('preview'), 84, 88, roundButtonFace(36, TEAL, 4.5) + sticker('magnifying-glass-tilted-left', 50)),
]) satisfies Picture[];
