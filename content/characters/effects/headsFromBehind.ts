/*
 * Turns the figures' own drawings into backlit heads by taking the outline of a part, filling it
 * with fur colour, and adding shade and a bright rim. Hats and headbands are laid on top, while
 * the poodle is built from circles and the bulldog keeps its front view. The heads are drawn once,
 * when the module loads, so the constants they use must be initialised before the exported list.
 */
import { at, circle, clip, ellipse, gradientBetween, INK, ink, line, path } from '../../art/core';
import { sticker } from '../../art/stickers';
import { figureOf } from '../figures';
import { drawingsOf } from '../rig/figure';
import { characterOf } from '../roster';

// This file draws the heads of the heroes, seen from behind against the light: dark below, with a bright edge. Each
// head is centred on (0, 0).

function partDrawingsOf(id: string) {
  // Only the first drawing of each part is kept. An unknown part name gives an empty string rather
  // than an error.
  const drawings = new Map(figureOf(characterOf(id)).parts.map((part) => [part.name, drawingsOf(part)[0][1]]));
  return (name: string) => drawings.get(name) ?? '';
}

/**
 * Takes the first path of the drawing, so that path has to be the silhouette. The space before `d`
 * keeps attributes such as `id` from matching; a drawing without a path gives an empty outline.
 */
const outlineOf = (drawing: string) => drawing.match(/ d="([^"]*)"/)?.[1] ?? '';
const drawBothSides = (drawing: string) => drawing + at(0, 0, drawing, [-1, 1]);

/**
 * `depth` scales the opacity: 0.5 gives 0.06 at the top and 0.31 at the bottom.
 */
const duskGradient = (depth: number) =>
  gradientBetween(0, -70, 0, 60, [
    [0, '#5A1E58', 0.12 * depth],
    [1, '#35104A', 0.62 * depth],
  ]);
/**
 * The light fades to transparent at y = 20, so the lower part of a head gets no bright edge.
 */
const RIM_LIGHT = gradientBetween(0, -110, 0, 20, [
  [0, '#FFF6C8'],
  [0.55, '#FFE08A'],
  [1, '#FFB84D', 0],
]);

/**
 * Clipping removes the outer half of the rim stroke, so an edge of 11 shows about 5.5 pixels
 * inside the outline. The ink comes last and outside the clip, so shade and rim can't cover it.
 */
const shadedOutline = (outline: string, depth = 1, edge = 11) =>
  clip(outline, path(outline, duskGradient(depth)) + line(outline, RIM_LIGHT, edge)) + path(outline, 'none', ink());

/**
 * When `edge` is left out, `undefined` is passed on and the default of 11 applies.
 */
const backlitShape = (outline: string, fill: string, edge?: number) =>
  path(outline, fill, ink()) + shadedOutline(outline, 1, edge);

function headFromBehind(id: string, fur: string, hat: string) {
  const part = partDrawingsOf(id);
  // The ears come first so that the head covers their roots, and the hat covers both.
  return (
    drawBothSides(backlitShape(outlineOf(part('earNear')), fur)) + backlitShape(outlineOf(part('head')), fur) + hat
  );
}

const HEADBAND_OUTLINE = 'M-59 -30C-40 -46 40 -46 60 -30L61 -14C40 -30 -40 -30 -62 -14Z';

const shiba = () =>
  headFromBehind(
    'shiba_flame',
    '#F4A24A',
    backlitShape(HEADBAND_OUTLINE, '#E5482D', 6) +
      backlitShape('M-2 -26C-20 -22 -40 -4 -42 22C-32 14 -24 16 -18 22C-14 6 -6 -8 4 -18Z', '#E5482D', 6) +
      backlitShape('M2 -26C18 -18 28 2 24 28C16 20 8 20 0 24C2 8 0 -8 -4 -18Z', '#E5482D', 6) +
      circle(0, -24, 10, '#F2573B', ink(4.4)),
  );

const corgi = () =>
  headFromBehind(
    'corgi_wind',
    '#F0954A',
    backlitShape(HEADBAND_OUTLINE, '#7A4428', 6) +
      backlitShape('M-38 -30C-36 -64 -50 -84 -70 -92C-74 -70 -66 -48 -48 -28Z', '#7CCB4E', 8) +
      line('M-45 -40C-50 -56 -56 -70 -66 -84', INK, 3),
  );

/**
 * The hat is mirrored because left and right change places when it is seen from behind.
 */
const collie = () =>
  headFromBehind(
    'collie_star',
    '#5A5570',
    at(-10, -58, at(0, 0, partDrawingsOf('collie_star')('hat'), [-1, 1]), 1, -8),
  );

const CURL_POSITIONS = [
  [-34, 2],
  [2, -18],
  [34, 4],
  [0, 22],
];
const EAR_TUFTS = [
  [-66, -20, 20],
  [-76, 2, 20],
  [-68, 24, 19],
  [66, -20, 20],
  [76, 2, 20],
  [68, 24, 19],
  [-24, -54, 17],
  [24, -55, 17],
  [0, -66, 21],
];

function poodle() {
  const fur = gradientBetween(0, -90, 0, 60, [
    [0, '#FFD9D2'],
    [0.4, '#E8A3AC'],
    [1, '#8A5286'],
  ]);
  // The first pass draws tufts and head with ink outlines. The second repeats them slightly
  // smaller without ink, a radius of 21 becoming 18.6, which hides the lines where shapes overlap
  // and leaves one outline around the whole head.
  return (
    EAR_TUFTS.map(([x, y, r]) => circle(x, y, r, fur, ink())).join('') +
    ellipse(0, 0, 62, 56, fur, ink()) +
    EAR_TUFTS.map(([x, y, r]) => circle(x, y, r - 2.4, fur)).join('') +
    ellipse(0, -2, 59, 50, fur) +
    CURL_POSITIONS.map(([x, y]) => line(`M${x - 9} ${y + 3}a9 9 0 1 1 13 7`, '#9C5A86', 4)).join('') +
    partDrawingsOf('poodle_sweet')('hat')
  );
}

/** Head of a worried bulldog. All other heads look away from the viewer. */
function bulldog() {
  const part = partDrawingsOf('bulldog_wall');
  const eye = (x: number, radius: number) => ellipse(x, -4, radius, 17, '#fff', ink(4)) + circle(x, -2, 5.4, '#2A130D');
  // The original head is kept and shaded at half depth, so the face stays readable. Eyes, brows
  // and mouth are drawn after the shade and aren't darkened by it.
  return (
    drawBothSides(part('earNear')) +
    part('head') +
    shadedOutline(outlineOf(part('head')), 0.5) +
    eye(-19, 15) +
    eye(37, 13.5) +
    line('M-36 -26Q-24 -36 -10 -34M28 -34Q44 -36 54 -26', INK, 5.4) +
    line('M-18 34q7 -8 14 0q7 8 14 0q7 -8 14 0q7 8 14 0', INK, 4.6) +
    at(74, -42, sticker('sweat-droplets', 36, 2), 1, 20)
  );
}

/** Ordered from the sides to the middle: later heads are drawn in front of earlier ones. */
export const HEADS_FROM_BEHIND: readonly (readonly [drawing: string, x: number, y: number, scale: number])[] = [
  [collie(), -268, 0, 1],
  [poodle(), 274, 2, 0.94],
  [corgi(), -134, -2, 1],
  [bulldog(), 140, 2, 1],
  [shiba(), 2, 4, 1.1],
];
