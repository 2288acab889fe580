/*
 * Builds three card pictures (a tower, a boxing ring and a boss fight) as pairs of SVG strings.
 * Both strings of a pair share one coordinate system with 0, 0 at the card's upper left corner, so
 * a figure in `front` lines up with the ground in `back`. The scenes are assembled from small
 * helpers that return strings, and what is concatenated later is painted on top, so the order of
 * the terms matters. There is no state besides constants.
 */
import { figureOf } from '../characters/figures';
import { drawAtRest } from '../characters/rig/figure';
import { type Character, characterOf } from '../characters/roster';
import { at, circle, clip, ellipse, gradient, ink, line, path, rect } from './core';
import { fullFigureOf, headOf } from './heads';
import { bigWord } from './lettering';
import { crown } from './marks';
import { BRASS, type GradientColors } from './palette';
import * as scenery from './scenery';
import { sticker } from './stickers';

// This file draws the scenes on the cards of game modes in which players compete. Parts of a scene may stand out of the
// card's frame.

/** Scene on a card. */
export interface Scene {
  /** Part that is clipped to the card's frame. */
  back: string;
  /** Part that may stand out of the frame. */
  front: string;
}

/**
 * Some paths below contain 692 and 208 (20 more than the height) as literals, so a new size also
 * means editing those paths.
 */
export const WIDE_CARD = { width: 692, height: 188 } as const;
const { width, height } = WIDE_CARD;

/** Figure with its shadow. A negative `scale` makes the figure look to the left. */
const figureWithShadow = (x: number, y: number, size: number, figure: string, scale = 1) =>
  at(x, y, ellipse(0, 2, 62, 12, '#1D3A1E', { opacity: 0.28 }) + at(0, 0, figure, [scale, 1]), size);

/**
 * Covers the whole card, so it has to come first in `back`.
 */
const ground = (fill: string, extraAttributes = {}) => rect(0, 0, width, height, 0, fill, extraAttributes);

/** One storey of a tower. `resident` is the drawing of a character who looks out of the window. */
function storey(y: number, halfWidth: number, resident = '') {
  // Arched window, 34 wide. With y = 66 its sides run from 116 up to 94, and the arc of radius 17
  // peaks at 77. The same outline clips the resident, so that the head stays inside the window.
  const shape = `M-17 ${y + 50}V${y + 28}a17 17 0 0 1 34 0V${y + 50}Z`;
  // An empty `resident` yields an empty string here and adds nothing. The brass ledge comes last
  // and ends at y + 69, which is 7 below the wall.
  return (
    rect(-halfWidth, y, halfWidth * 2, 62, 4, gradient(['#FFF6E0', '#EBCFA2'], 'right'), ink(4.6)) +
    rect(4 - halfWidth, y + 4, 14, 54, 2, '#B98348', { opacity: 0.28 }) +
    path(shape, '#3B3A86', ink(4)) +
    (resident && clip(shape, at(0, y + 38, headOf(resident), 0.3))) +
    rect(-halfWidth - 8, y + 56, halfWidth * 2 + 16, 13, 6, gradient(BRASS), ink(4))
  );
}

export function tower(): Scene {
  // Uses the tower's own coordinates, with x = 0 in its middle. The lower edge starts at -56 and
  // sags, so it covers the top of the highest wall at -58.
  const roof =
    path('M-66 -56L0 -126L66 -56Q0 -42 -66 -56Z', gradient(['#F2583C', '#B92B1E']), ink(5.4)) +
    line('M-34 -72L-6 -104', '#fff', 5, { opacity: 0.4 }) +
    rect(-3, -146, 6, 26, 3, '#8A4B2E', ink(3)) +
    path('M2 -148C18 -154 30 -140 48 -146L42 -122C26 -118 18 -130 2 -124Z', gradient(BRASS), ink(4));
  // From bottom to top in steps of 62, the height of a wall. This order lets each ledge overlap
  // the storey beneath it: the one of the storey at 66 spans 122 to 135, across the wall that
  // starts at 128.
  const storeys = storey(128, 66) + storey(66, 60, 'bulldog_wall') + storey(4, 54) + storey(-58, 48, 'poodle_sweet');
  return {
    back:
      ground(gradient(['#43B4F2', '#A9E4FB', '#FFF0C6'])) +
      at(566, 20, scenery.rays(520, 16, '#FFFDE8', 0.45)) +
      at(292, 44, scenery.cloud(), 0.7) +
      path(
        'M0 158L70 108L130 146L210 94L300 158L390 106L470 150L560 100L692 160V208H0Z',
        gradient(['#B9C9F2', '#D6E6F6']),
      ) +
      at(336, 164, scenery.castle(), 0.42) +
      path('M0 162C120 146 260 150 380 160C480 148 600 148 692 158V208H0Z', gradient(['#B9E76C', '#7FC750'])) +
      path('M430 208C470 172 520 168 566 168C612 168 650 178 690 208Z', '#EFDB98'),
    front:
      at(580, 0, storeys + roof, 0.9) +
      at(640, 6, scenery.cloud(), 0.6) +
      at(502, 34, scenery.cloud(), 0.52) +
      figureWithShadow(440, 176, 0.64, fullFigureOf(characterOf('shiba_flame'))),
  };
}

/** Three kinds of heads, from which the crowd is drawn. */
const FAN_HEADS = [
  (color: string) => circle(0, -8, 17, color) + path('M-17 -6L-16 -33L-2 -22ZM17 -6L16 -33L2 -22Z', color),
  (color: string) => circle(0, -8, 17, color) + ellipse(-18, -4, 6, 13, color) + ellipse(18, -4, 6, 13, color),
  (color: string) =>
    circle(0, -8, 17, color) + circle(0, -27, 9, color) + circle(-18, -6, 8, color) + circle(18, -6, 8, color),
];

/**
 * Heads are 50 apart and raised by 0, 8, 4 in turn. `left` also selects the first kind of head (4
 * gives index 1, 30 gives 0), so it must be a non-negative integer.
 */
const crowd = (y: number, left: number, color: string) =>
  rect(0, y, width, 60, 0, color) +
  Array.from({ length: 15 }, (_, i) =>
    at(i * 50 + left, y - ((i * 5) % 3) * 4, FAN_HEADS[(i + left) % FAN_HEADS.length](color)),
  ).join('');

/**
 * The thumb is on the left. The cuff is painted first, so that the fist hides its upper edge.
 */
const glove = (colors: GradientColors) =>
  rect(-11, 8, 22, 14, 5, '#FFF6E2', ink(4)) +
  path('M-19 -4C-21 -24 19 -26 20 -6C20 6 14 12 8 12H-10C-16 12 -18 4 -19 -4Z', gradient(colors), ink(4.6)) +
  path('M-19 -6C-26 -4 -24 8 -15 8C-9 8 -8 0 -10 -4', gradient(colors), ink(4)) +
  line('M-6 -14Q2 -17 9 -13', '#fff', 4, { opacity: 0.6 });

const figureWithoutWeapon = (id: string) =>
  drawAtRest(figureOf(characterOf(id)).parts.filter(({ bone }) => bone !== 'weapon'));

/**
 * The second glove is mirrored, so both thumbs point towards the body.
 */
const boxer = (id: string, colors: GradientColors) =>
  figureWithoutWeapon(id) + at(64, -58, glove(colors)) + at(-52, -48, glove(colors), [-1, 1]);

export const arena = (): Scene => ({
  back:
    ground(gradient(['#FFB27A', '#E0503C'])) +
    path(`M560 0H${width}V${height}H480Z`, gradient(['#8FD4FF', '#2F6FD0'])) +
    at(524, 110, scenery.rays(460, 18, '#FFF6C8', 0.4)) +
    crowd(74, 4, '#D9684F') +
    crowd(104, 30, '#B04A52') +
    rect(0, 118, width, 12, 0, '#FFD76A') +
    rect(0, 130, width, 70, 0, gradient(['#F7E3B0', '#DDB26C'])) +
    ellipse(524, 166, 176, 18, '#FDF4D2', { opacity: 0.8 }),
  front:
    figureWithShadow(412, 176, 0.72, boxer('husky_frost', ['#FF7A5C', '#C4301F'])) +
    figureWithShadow(610, 176, 0.72, boxer('dalmatian_night', ['#7CC6FF', '#2B6AC4']), -1) +
    at(513, 62, bigWord('VS', 54)),
});

/**
 * x, y and size. The trees end at 160, below the edge of the ground, which is painted after them
 * and hides their feet.
 */
const PINES = [
  [44, 160, 0.9],
  [120, 160, 0.6],
  [290, 160, 0.7],
  [350, 160, 0.5],
  [680, 160, 0.8],
] as const;

/** Giant vacuum cleaner that sucks in a corgi. */
export function wildBoss(): Scene {
  // The spread makes a new object, so replacing `look` leaves the roster's entry unchanged.
  const vacuum: Character = { ...characterOf('foe_vacuum'), look: { foe: 'vacuum' } };
  return {
    back:
      ground(gradient(['#2B2468', '#7C49B0', '#F08A8A'])) +
      at(480, 150, scenery.rays(420, 16, '#FFD9F0', 0.22)) +
      scenery.scatter(PINES, () => scenery.pine(['#3D2F7E', '#32266C'])) +
      path(`M0 154C160 138 300 150 420 146C540 138 620 142 ${width} 152V208H0Z`, gradient(['#5A4A9E', '#382C74'])),
    front:
      line('M316 44Q392 60 440 108M330 164Q390 172 434 164M300 84Q340 92 356 104', '#fff', 5, { opacity: 0.6 }) +
      at(300, 60, sticker('bone', 34, 2), 1, 30) +
      at(318, 136, sticker('leaf-fluttering-in-wind', 30, 2)) +
      figureWithShadow(572, 178, 1, fullFigureOf(vacuum) + at(0, -122, crown(), 0.5), -1) +
      at(452, 126, figureWithoutWeapon('corgi_wind'), 0.54, -64),
  };
}
