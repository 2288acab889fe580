/*
 * Draws one picture for each entry of RELICS while the module loads and keeps the results in
 * BABIES. The icon name selects a drawing function, which joins SVG fragments into one string.
 * Later fragments cover earlier ones, so the order of the terms decides what is hidden behind a
 * body. The functions are constants, so they must stand above BABIES, which calls them during
 * loading.
 */
import { RELICS } from '../tables/gear';
import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { ICONS } from './icons';
import { paw, sparkle } from './marks';
import { BRASS, RED, STEEL } from './palette';

// This file draws the relics as babies. The face of each baby is centred at 0, 0.

const drawBothSides = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);
const shine = (x: number, y: number) => at(x, y, ellipse(0, 0, 22, 10, '#fff', { opacity: 0.6 }), 1, -32);

const CROWN =
  'M-84 88L-100 -60C-86 -46 -72 -38 -54 -36C-34 -50 -14 -74 0 -104C14 -74 34 -50 54 -36C72 -38 86 -46 100 -60L84 88Q0 112 -84 88Z';
/**
 * Each centre lies 6 to 8 units outside a tip of CROWN, such as 0, -112 above the tip at 0, -104.
 * Move both together.
 */
const PEARLS = [
  [-101, -66],
  [0, -112],
  [101, -66],
] as const;

/**
 * The shadow and the band are clipped to CROWN but still paint over the inner half of its outline,
 * so the outline is drawn again after them.
 */
const crown = () =>
  path(CROWN, gradient(['#FFF08A', '#FDB22A']), ink(6)) +
  clip(
    CROWN,
    path('M-110 -70L-84 -50C-90 10 -70 70 -50 110H-110Z', INK, { opacity: 0.1 }) +
      path('M-90 66Q0 90 90 66V112H-90Z', gradient(['#F9A51F', '#D9771A'])) +
      line('M-90 66Q0 90 90 66', INK, 4.6),
  ) +
  path(CROWN, 'none', ink(6)) +
  PEARLS.map(([x, y]) => circle(x, y, 13, gradient(RED), ink()) + ellipse(x - 4, y - 5, 4, 3, '#fff')).join('') +
  at(0, -54, paw('#E0701A'), 0.72);

/**
 * The spiky parts are drawn for the right side, and a horizontal scale of -1 mirrors them. They
 * come before the body, which covers their inner ends. The two dots are centred on x = 2 like the
 * pale ellipse, so they lie at -9 and 13.
 */
const dragon = () =>
  drawBothSides((side) =>
    at(
      0,
      0,
      path('M40 -66C48 -92 66 -104 84 -108C80 -90 78 -76 66 -58Z', gradient(BRASS), ink(6)) +
        path('M82 -34L118 -50L104 -16L124 0L98 12L110 40L78 34Z', gradient(['#FF8AC0', '#E8337F']), ink(6)),
      [side, 1],
    ),
  ) +
  path(
    'M-96 6C-100 -50 -62 -82 0 -82C62 -82 100 -50 96 6C92 64 58 96 0 96C-58 96 -92 64 -96 6Z',
    gradient(['#7BEB8E', '#1FB565']),
    ink(6),
  ) +
  ellipse(2, 44, 66, 42, '#FFF3A8', { opacity: 0.9 }) +
  drawBothSides((side) => circle(2 + 11 * side, 8, 4, INK)) +
  shine(-44, -56);

const volcano = () =>
  drawBothSides((side) => circle(30 * side, -96, 24, '#F3EEF6', ink(6))) +
  circle(0, -104, 28, '#FFFFFF', ink(6)) +
  path('M-44 -82H44L108 82C110 96 -110 96 -108 82Z', gradient(['#C58BD0', '#7A4A9A']), ink(6)) +
  path(
    'M-44 -82H44L58 -46C52 -34 42 -34 38 -46C30 -26 14 -24 8 -44C0 -32 -14 -32 -18 -44C-28 -22 -50 -30 -58 -48Z',
    gradient(['#FFB52E', '#F2583C']),
    ink(),
  );

const crystalBall = () =>
  path('M-64 66H64L80 104C80 114 -80 114 -80 104Z', gradient(STEEL), ink(6)) +
  circle(0, -8, 98, gradient(['#E7CCFF', '#8A5BE0']), ink(6)) +
  at(-58, -56, sparkle(17)) +
  at(66, -54, sparkle(12)) +
  at(70, 48, sparkle(9));

const ring = () =>
  path('M-30 -122H30L46 -98L0 -62L-46 -98Z', gradient(['#A9F4FF', '#1FB2EA']), ink(6)) +
  path('M-46 -98H46M-14 -98L0 -64L14 -98L0 -120Z', 'none', ink(3.4)) +
  circle(0, 14, 100, gradient(STEEL), ink(6)) +
  circle(0, 14, 80, gradient(['#FFF6DC', '#FFDDA0']), ink()) +
  shine(-66, -56);

/**
 * The legs are drawn twice, 22 wide in INK and 11 wide in colour, which leaves an outline of 5.5
 * on both sides. The disc then hides their upper ends.
 */
const telescope = () =>
  line('M-40 80L-66 118M40 80L66 118M0 90V122', INK, 22) +
  line('M-40 80L-66 118M40 80L66 118M0 90V122', '#8F7BD0', 11) +
  circle(0, 0, 102, gradient(['#8A74E0', '#4A2F9E']), ink(6)) +
  circle(0, 0, 82, gradient(['#E2F8FF', '#86CDF6']), ink()) +
  path('M-62 -36C-50 -58 -30 -68 -8 -70L-46 -12C-60 -12 -64 -24 -62 -36Z', '#fff', { opacity: 0.6 });

const LANTERN = 'M0 -86C62 -86 100 -50 100 0C100 50 62 86 0 86C-62 86 -100 50 -100 0C-100 -50 -62 -86 0 -86Z';

const lantern = () =>
  line('M0 96V128M-12 98V120M12 98V120', '#F7A823', 7) +
  path(LANTERN, gradient(['#FF8A5C', '#E03A2C']), ink(6)) +
  clip(
    LANTERN,
    [34, 70]
      .map((rx) => ellipse(0, 0, rx, 88, 'none', { stroke: '#FFC23D', 'stroke-width': 5, opacity: 0.6 }))
      .join(''),
  ) +
  [-94, 76].map((y) => rect(-44, y, 88, 22, 8, gradient(BRASS), ink())).join('');

const shell = () =>
  path(
    'M-30 -88C-24 -122 22 -128 34 -96C66 -100 84 -82 80 -62C110 -30 108 44 62 84C20 116 -50 108 -82 68C-112 26 -104 -38 -64 -62C-66 -82 -50 -92 -30 -88Z',
    gradient(['#FFFFFF', '#B9C7E4']),
    ink(6),
  ) +
  line('M-64 -62C-24 -50 40 -44 80 -62M-30 -88C-10 -82 16 -84 34 -96', '#7F90B8', 6) +
  path('M84 12C70 30 66 58 76 70C94 50 100 30 96 4Z', '#FFB8C8', ink(4)) +
  shine(-66, -18);

/**
 * Keys must equal the icon names in RELICS. The type accepts any string, so the compiler doesn't
 * report a misspelt key; that relic silently gets its enlarged icon.
 */
const BABY_BODIES: Readonly<Record<string, () => string>> = {
  crown,
  dragon,
  volcano,
  crystal_ball: crystalBall,
  ring,
  telescope,
  lantern,
  shell,
};

/** Pictures of the relics, by icon name. If there is no baby for an icon, the enlarged icon is used. */
export const BABIES: readonly (readonly [icon: string, drawing: string])[] = RELICS.map(({ icon }) => [
  icon,
  BABY_BODIES[icon]?.() ?? at(0, 0, ICONS[icon], 2.3),
]);
