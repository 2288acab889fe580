import { bar, roundButtonFace } from '../boxes';
import * as ring from '../boxingRing';
import { at, gradient, ink, path, rect } from '../core';
import type { GradientColors } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture, tiledPicture } from '../picture';
import { type RoundIconColor, roundIcon } from '../roundIcons';
import { sticker } from '../stickers';

const uiPath = (name: string) => `season_arena/ui/${name}`;

const BUTTONS = {
  rank: ['1st-place-medal', 'gold'],
  reward: ['wrapped-gift', 'red'],
  record: ['scroll', 'teal'],
  help: ['open-book', 'blue'],
} as const satisfies Record<string, readonly [icon: string, color: RoundIconColor]>;

const GLOVES = {
  red: ['#FF7A5C', '#C4301F'],
  blue: ['#7CC6FF', '#2B6AC4'],
} as const satisfies Record<string, GradientColors>;

/** Boxing ring of the season arena. */
export default placeOnPage('seasonArena', [
  tiledPicture(uiPath('night'), 8, 320, rect(0, 0, 8, 320, 0, gradient(['#141C4A', '#2E4A9E', '#1E2F74']))),
  picture(uiPath('hall'), 720, 290, ring.arenaHall(720, 290)),
  ...Object.entries(ring.ROPE_COLORS).map(([name, color]) =>
    centeredPicture(
      uiPath(`rope_${name}`),
      724,
      44,
      ring.ringRope(630, color) + at(-330, 0, ring.ropeClamp()) + at(330, 0, ring.ropeClamp()),
    ),
  ),
  stretchedPicture(uiPath('post_red'), [26, 30, 26, 30], (w, h) => ring.ringPost(w, h, ['#FF7A5C', '#B92B1E']), [4, 8]),
  stretchedPicture(
    uiPath('post_blue'),
    [26, 30, 26, 30],
    (w, h) => ring.ringPost(w, h, ['#7CC6FF', '#2B5FB8']),
    [4, 8],
  ),
  ...[
    ['#FBE9C6', '#FFF8E6'],
    ['#F4DFB2', '#FBE9C6'],
  ].map((colors, i) => tiledPicture(uiPath(`canvas${i}`), 8, 118, rect(0, 0, 8, 118, 0, gradient(colors)))),
  ...Object.entries(GLOVES).map(([name, colors]) =>
    centeredPicture(uiPath(`glove_${name}`), 56, 60, ring.boxingGlove(colors)),
  ),
  tiledPicture(uiPath('corner'), 8, 388, ring.cornerBackground(8, 388)),
  centeredPicture(uiPath('stool'), 220, 90, at(0, -34, ring.cornerStool())),
  centeredPicture(uiPath('points'), 64, 64, sticker('trophy', 54)),
  stretchedPicture(uiPath('record'), [26, 26, 26, 30], (w, h) => bar(w, h, 18, ['#42200F', '#2E1509'], 0.16), [4, 12]),
  centeredPicture(uiPath('won'), 60, 60, sticker('crown', 44, 3)),
  centeredPicture(
    uiPath('watch'),
    64,
    68,
    roundButtonFace(28, ['#8FDCFF', '#3486D6']) + path('M-8 -14L16 0L-8 14Z', '#fff', ink(4)),
  ),
  ...Object.entries(BUTTONS).map(([name, [icon, color]]) =>
    centeredPicture(uiPath(`btn_${name}`), 88, 88, roundIcon(icon, color)),
  ),
]) satisfies Picture[];
