/*
 * Builds a festival poster as one string of SVG markup, in which later parts cover earlier ones.
 * `poster` looks up the picture's colours, scene and audience in a table, layers them from the sky
 * forwards, and cuts the result to the area inside a paper border. The title and the tape are
 * added after the cut, so they may overlap the border. Scenes are drawn in the poster's own
 * pixels, with (0, 0) at the upper left.
 */
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { headOf } from './heads';
import { bigWord } from './lettering';
import { sparkle } from './marks';
import type { GradientColors } from './palette';
import * as scenery from './scenery';
import { sticker } from './stickers';

// This file draws the posters on the station's wall, which announce the next activities.

export const POSTER_SIZE = { width: 560, height: 560 } as const;
/**
 * The border, the heads and the right-hand tape follow these values. The stars, the curve of the
 * ground and the scenes use fixed numbers made for 560 × 560, so they need new positions if the
 * size changes.
 */
const { width, height } = POSTER_SIZE;
const BORDER_WIDTH = 18;

const STAR_POSITIONS = [
  [70, 210, 9],
  [486, 190, 11],
  [120, 330, 7],
  [446, 300, 8],
  [278, 168, 7],
] as const;
const posterStars = () => STAR_POSITIONS.map(([x, y, radius]) => at(x, y, sparkle(radius))).join('');

/**
 * The curve starts at y = 420 on the left and rises to about 390 in the middle, below all the
 * stars.
 */
const posterGround = (colors: GradientColors) =>
  path(`M0 420C140 380 420 380 ${width} 424V${height}H0Z`, gradient(colors));

/** Heads of dogs that look over the poster's lower edge. */
const audienceHeads = (...ids: readonly string[]) =>
  ids.map((id, i) => at((width * (i + 1)) / (ids.length + 1), height - 62, headOf(id), 0.86)).join('');

const moonScene = () =>
  circle(280, 300, 122, gradient(['#FFF9D8', '#FFDF85']), ink(5)) +
  [
    [226, 258, 20],
    [332, 352, 24],
    [246, 372, 13],
  ]
    .map(([x, y, radius]) => ellipse(x, y, radius, radius * 0.8, '#EBC568', { opacity: 0.7 }))
    .join('') +
  [240, 320].map((x) => ellipse(x, 296, 12, 17, '#2A130D') + circle(x - 3, 288, 5, '#fff')).join('') +
  path('M258 338Q280 360 302 338', 'none', ink(6)) +
  at(108, 420, sticker('moon-cake', 86)) +
  at(452, 420, sticker('red-paper-lantern', 88));

const halloweenScene = () =>
  at(280, 290, sticker('ghost', 190, 4)) +
  at(104, 400, sticker('jack-o-lantern', 110)) +
  at(456, 404, sticker('jack-o-lantern', 96)) +
  at(120, 236, sticker('bat', 74)) +
  at(446, 230, sticker('bat', 62));

/**
 * The rays come first so that they lie behind the stickers.
 */
const shoppingScene = () =>
  at(280, 300, scenery.rays(330, 18, '#FFF3B0', 0.4)) +
  at(280, 310, sticker('shopping-bags', 190, 4)) +
  at(108, 400, sticker('wrapped-gift', 106)) +
  at(456, 400, sticker('shopping-cart', 112)) +
  at(116, 240, sticker('balloon', 70)) +
  at(452, 236, sticker('balloon', 70));

interface Poster {
  readonly sky: readonly Stop[];
  readonly land: GradientColors;
  /**
   * A function rather than a string, so that a scene is only built when its poster is drawn.
   */
  readonly drawScene: () => string;
  /**
   * Ids for `headOf`. The heads are spread evenly: two of them are placed at x = 187 and 373.
   */
  readonly audience: readonly string[];
}

const POSTERS: Readonly<Record<string, Poster>> = {
  moon: {
    sky: ['#1A1F5C', '#3A3F9E', '#7E62C4'],
    land: ['#F2583C', '#B92B1E'],
    drawScene: moonScene,
    audience: ['corgi_wind', 'bulldog_wall'],
  },
  fright: {
    sky: ['#2A1445', '#5B2C86', '#F08A3C'],
    land: ['#4A2E6B', '#2A1445'],
    drawScene: halloweenScene,
    audience: ['husky_scout', 'poodle_sweet'],
  },
  shopping: {
    sky: ['#E2403A', '#F2783C', '#FFC04A'],
    land: ['#FFE98A', '#F59C26'],
    drawScene: shoppingScene,
    audience: ['samoyed_nurse', 'dalmatian_fire'],
  },
};

/**
 * The turned strip reaches to about y = -27, so a container that cuts at the poster's upper edge
 * would trim it.
 */
const adhesiveTape = (x: number, angle: number) =>
  at(x, 10, rect(-44, -15, 88, 30, 3, '#FFF2B8', { opacity: 0.86 }), 1, angle);

/** Poster of a festival. `picture` is a key of `POSTERS`, and `name` the title. */
export function poster(picture: string, name: string): string {
  // An unknown `picture` throws here, and the compiler can't catch it because the table accepts
  // any string as key.
  const { sky: colors, land, drawScene, audience: audienceIds } = POSTERS[picture];
  const scene =
    rect(0, 0, width, height, 0, gradient(colors)) +
    posterStars() +
    posterGround(land) +
    drawScene() +
    audienceHeads(...audienceIds);
  // Used twice: it cuts the scene, and its stroke then covers the cut edge.
  const inner = boxOutline(BORDER_WIDTH, BORDER_WIDTH, width - 2 * BORDER_WIDTH, height - 2 * BORDER_WIDTH, 10);
  return (
    rect(0, 9, width, height, 14, INK, { opacity: 0.3 }) +
    rect(0, 0, width, height, 14, gradient(['#FFFDF4', '#F6E3B4']), ink(5)) +
    clip(inner, scene) +
    path(inner, 'none', ink(4)) +
    at(width / 2, 96, bigWord(name, 84, undefined, 3)) +
    adhesiveTape(46, -34) +
    adhesiveTape(width - 46, 34) +
    line(`M${width - 70} ${height - 6}L${width - 6} ${height - 64}`, '#D9BC82', 3, { opacity: 0.7 })
  );
}
