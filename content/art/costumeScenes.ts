/*
 * Joins SVG strings from back to front, so a later part covers an earlier one. Each scene starts
 * with `backdrop`, then adds distant things, the ground and what lies on it. Four scenes share
 * `battleLandscape` and differ by theme; beach and moon have their own functions. The result is
 * only a picture's body: its gradients are mere ids until `svg` from the core module defines them.
 */
import { BATTLE_THEMES, distantMountains, hills } from './battleLandscapes';
import { at, circle, ellipse, gradient, path, rect, type Stop } from './core';
import * as scenery from './scenery';
import { sticker } from './stickers';

// This file draws the scenes behind the wardrobe's doors, one for each costume.

export const SCENE_SIZE = { width: 452, height: 520 } as const;
/**
 * Many coordinates below are plain numbers that fit this size, such as 226 for the middle, so a
 * new size doesn't move them.
 */
const { width, height } = SCENE_SIZE;

/**
 * The sky fills the whole picture and must come first, or it would hide the rays and halos.
 */
const backdrop = (sky: readonly Stop[], light: string) =>
  rect(0, 0, width, height, 0, gradient(sky)) +
  at(width / 2, 250, scenery.rays(420, 18, light, 0.5)) +
  at(
    width / 2,
    240,
    scenery.halos(
      [
        [196, 0.16],
        [156, 0.2],
        [118, 0.26],
      ],
      light,
    ),
  );

/**
 * Positions and sizes of distant objects. `hills` can't draw them here, because it would place some outside the
 * picture, which the SVG renderer doesn't support.
 */
const DISTANT_OBJECTS = [
  [92, 372, 0.5],
  [130, 366, 0.62],
  [330, 368, 0.56],
  [366, 372, 0.46],
] as const;
const TUFT_POSITIONS = [
  [112, 440, 0.9],
  [350, 444, 0.9],
  [24, 484, 1.1],
] as const;
/**
 * The index also picks the colour: with two colours in a theme, the third flower gets the first
 * one again.
 */
const FLOWER_POSITIONS = [
  [84, 462, 1],
  [386, 470, 1.1],
  [58, 506, 1.2],
] as const;

/** One of the battle landscapes, as the scene for a costume. */
const battleLandscape = (theme: (typeof BATTLE_THEMES)[keyof typeof BATTLE_THEMES]) =>
  backdrop(theme.sky, '#FFF8D6') +
  at(-200, 210, distantMountains(theme), 0.8) +
  at(-180, 300, hills({ ...theme, drawHillObject: () => '' }), 0.8) +
  scenery.scatter(DISTANT_OBJECTS, theme.drawHillObject) +
  path(`M0 392Q226 356 ${width} 392V${height}H0Z`, gradient(theme.ground)) +
  ellipse(width / 2, 474, 210, 40, theme.fieldShades[0], { opacity: 0.6 }) +
  at(40, 420, theme.drawGroundObject(), 0.9) +
  at(418, 416, theme.drawGroundObject(), 0.8) +
  scenery.scatter(TUFT_POSITIONS, () => scenery.grassTuft(theme.grassColor)) +
  scenery.scatter(FLOWER_POSITIONS, (i) => scenery.flower(theme.flowers[i % theme.flowers.length]));

/**
 * Left end, top and width. The lowest wave ends at y = 390, just above the highest point of the
 * foam; the foam and sand would cover waves placed much lower.
 */
const WAVE_POSITIONS = [
  [36, 356, 60],
  [166, 364, 40],
  [306, 358, 70],
  [406, 372, 50],
  [16, 380, 70],
  [336, 386, 60],
] as const;

function palmTree() {
  const leaf = path(
    'M0 0C30 -34 96 -34 132 6C120 2 112 4 104 12C96 4 86 4 78 14C70 6 58 6 50 15C42 6 20 4 0 0Z',
    gradient(['#6CC65A', '#3C9A5A']),
  );
  // Leaves turn around their shared base at 0, 0. At 128 degrees the tip moves from 132, 6 to
  // about -86, 100, so a tree placed beyond the upper right corner hangs into the picture.
  return at(0, 0, leaf, 1, 128) + at(0, 0, leaf, 1.05, 164) + at(0, 0, leaf, 0.9, 100);
}

const beachScene = () =>
  backdrop(
    [
      [0, '#2FA8EE'],
      [0.5, '#9BE3FB'],
      [0.68, '#FFF3CC'],
      [1, '#FFF3CC'],
    ],
    '#FFFBE0',
  ) +
  at(52, 86, scenery.cloud(), 0.56) +
  ellipse(38, 340, 58, 16, '#8CCB8A') +
  at(42, 332, scenery.castle(), 0.44) +
  rect(0, 338, width, 90, 0, gradient(['#2FB4D8', '#7CE6DC'])) +
  WAVE_POSITIONS.map(([x, y, w]) => rect(x, y, w, 4, 2, '#fff', { opacity: 0.5 })).join('') +
  path(`M0 412Q116 380 226 398T${width} 396V${height}H0Z`, '#fff', { opacity: 0.85 }) +
  path(`M0 422Q116 390 226 408T${width} 406V${height}H0Z`, gradient(['#FFEFBC', '#EBC77E'])) +
  at(414, 470, sticker('crab', 46), 1, -8) +
  at(464, -10, palmTree());

/**
 * The third value is divided by 2.4 to give the radius: 9 becomes 3.75.
 */
const STAR_POSITIONS = [
  [40, 60, 9],
  [110, 130, 6],
  [72, 236, 7],
  [180, 50, 5],
  [292, 84, 7],
  [404, 230, 8],
  [384, 40, 6],
  [24, 320, 5],
] as const;
/**
 * The third value is half the width. For 58, the dark ellipse is 13.9 in half height and the light
 * one 10.4. The light one sits 3 lower, which leaves a dark rim mainly at the top.
 */
const CRATER_POSITIONS = [
  [70, 436, 46],
  [370, 452, 58],
  [210, 490, 40],
  [300, 404, 24],
] as const;

/** The moon, with the castle as a small dot on the distant earth. */
const moonScene = () =>
  backdrop(
    [
      [0, '#141A4C'],
      [0.6, '#3B3F9A'],
      [1, '#7C6BD0'],
    ],
    '#BFD4FF',
  ) +
  STAR_POSITIONS.map(([x, y, r]) => circle(x, y, r / 2.4, '#FFF6C8')).join('') +
  at(
    344,
    126,
    circle(0, 0, 52, gradient(['#6FD0FF', '#2C78D8'])) +
      path(
        'M-40 -18C-22 -40 4 -34 10 -20C14 -6 -12 -4 -16 8C-24 20 -44 8 -46 -2ZM16 10C32 0 46 8 44 22C34 40 18 38 14 28Z',
        '#7FD070',
      ) +
      ellipse(-18, -28, 18, 8, '#fff', { opacity: 0.5 }),
  ) +
  path(`M0 392Q226 350 ${width} 392V${height}H0Z`, gradient(['#F1F2FA', '#A9AECB'])) +
  CRATER_POSITIONS.map(
    ([x, y, w]) =>
      ellipse(x, y, w, w * 0.24, '#8E93B8', { opacity: 0.55 }) + ellipse(x, y + 3, w * 0.86, w * 0.18, '#C9CDE2'),
  ).join('');

/**
 * Holds functions, so a scene is drawn only when its entry is called.
 */
export const COSTUME_SCENES = {
  meadow: () => battleLandscape(BATTLE_THEMES.meadow),
  canyon: () => battleLandscape(BATTLE_THEMES.canyon),
  snow: () => battleLandscape(BATTLE_THEMES.snow),
  dusk: () => battleLandscape(BATTLE_THEMES.dusk),
  beach: beachScene,
  moon: moonScene,
} satisfies Record<string, () => string>;
