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

const ui = (name: string) => `gacha/ui/${name}`;

/** Extra sky for tall screens. */
const ABOVE = 160;

/** Soft light, made of 16 thin rings. */
const GLOW = Array.from({ length: 16 }, (_, i) => [124 - 7 * i, 0.085] as const);

const meadow = (i: number) => {
  const strip = MEADOWS[i];
  const top = topOf(strip);
  return picture(ui(`grass${i + 1}`), 720 + 2 * SWAY, strip.end - top, at(SWAY, -top, grass(strip)));
};

/** Drawing new heroes, shown as fishing in a meadow. */
export default onPage('gacha', [
  picture(ui('horizon'), 720, 700 + ABOVE, at(0, ABOVE, horizon(ABOVE))),
  // Colours beyond the scene on very tall screens: sky above, grass below.
  tile(ui('far'), 8, 64, rect(0, 0, 8, 32, 0, '#3AA9EE') + rect(0, 32, 8, 32, 0, '#2F7A34')),
  ...MEADOWS.map((_, i) => meadow(i)),
  centered(ui('glow'), 250, 250, halos(GLOW, '#FFFFFF')),
  picture(ui('pier'), 260, 214, at(256, 2, pier())),
  picture(ui('rod'), 396, 376, at(14, 346, rod())),
  centered(ui('grip'), 36, 36, grip()),
  picture(ui('line'), 6, 100, at(3, 0, fishingLine())),
  centered(ui('sausage'), 118, 42, sausage()),
  centered(ui('chain'), 366, 62, sausageChain(366)),
  centered(ui('blade'), 24, 56, blade()),
  centered(ui('preview'), 84, 88, roundButtonFace(36, TEAL, 4.5) + sticker('magnifying-glass-tilted-left', 50)),
]) satisfies Picture[];
