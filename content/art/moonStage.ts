import { at, circle, ellipse, gradient, gradientBetween, INK, ink, line, path, rect, stroke } from './core';
import { dressed, headWithoutParts, withoutParts } from './heads';
import { sparkle } from './marks';
import * as scenery from './scenery';
import { boneOutline } from './wardrobe';

// This file draws the music game, in which a choir howls at the moon. The moon is a mirror ball, and the notes move
// along its beam of light.

const MOON_RADIUS = 176;
const [ROWS, COLUMNS] = [9, 10];

/** Pseudo-random number from 0 to 1. The same arguments always give the same result. */
const pseudoRandom = (i: number, seed: number) => {
  const value = Math.sin(i * 127.1 + seed * 311.7) * 43758.5453;
  return value - Math.floor(value);
};

const TILE_COLORS = [
  [0.82, '#FFFFFF'],
  [0.6, '#FFF4BC'],
  [0.3, '#FFDE86'],
  [0.12, '#F2BE5C'],
  [0, '#FFB3D1'],
] as const;

/** Mirror ball. `rotation` is the distance by which it has turned, as a fraction of one tile. */
export function moon(rotation: number) {
  const tiles: string[] = [];
  for (let row = 0; row < ROWS; row++) {
    const y = (i: number) => -Math.cos((i / ROWS) * Math.PI) * MOON_RADIUS;
    const width = Math.sin(((row + 0.5) / ROWS) * Math.PI) * MOON_RADIUS;
    for (let column = -1; column < COLUMNS; column++) {
      const x = (i: number) => -Math.cos((Math.min(COLUMNS, Math.max(0, i)) / COLUMNS) * Math.PI) * width;
      const [left, right] = [x(column + rotation) + 1.6, x(column + 1 + rotation) - 1.6];
      if (right - left < 1) continue;
      const randomValue = pseudoRandom(row * 13 + column + Math.round(rotation * 3) * 7, 4);
      const color = TILE_COLORS.find(([from]) => randomValue >= from)![1];
      tiles.push(rect(left, y(row) + 1.6, right - left, y(row + 1) - y(row) - 3.2, 3, color));
    }
  }
  return (
    circle(0, 0, MOON_RADIUS, gradient(['#FFFDE6', '#FFD873'])) +
    tiles.join('') +
    circle(0, 0, MOON_RADIUS, 'none', stroke('#FFF7CF', 6))
  );
}

/** Soft light, made of 60 thin rings. */
const GLOW_RINGS = Array.from({ length: 60 }, (_, i) => [400 - 4 * i, 0.016] as const);
export const moonlight = () => scenery.halos(GLOW_RINGS, '#FFF0B0');

const NIGHT_WALLS = ['#8C86D8', '#5F58B0'] as const;
const NIGHT_ROOFS = ['#C06AB8', '#7A4A9C'] as const;

/** Sky and hill. Exceeds the shortest supported screen by `extraHeight` above and below. */
export function stageBackground(extraHeight: number) {
  const stars = Array.from({ length: 34 }, (_, i) =>
    at(
      pseudoRandom(i, 2) * 720,
      pseudoRandom(i, 5) * 620 - extraHeight,
      sparkle(4 + pseudoRandom(i, 8) * 7, '#FFF6D0'),
    ),
  );
  const lights = Array.from({ length: 16 }, (_, i) => {
    const size = 16 + pseudoRandom(i, 3) * 12;
    const color = ['#FFB3D1', '#8FEBDD', '#FFE98A'][i % 3];
    return ellipse(pseudoRandom(i, 12) * 720, 300 + pseudoRandom(i, 15) * 880, size, size / 2, color, { opacity: 0.2 });
  });
  return (
    rect(
      ...([0, -extraHeight, 720, 1280 + 2 * extraHeight, 0] as const),
      gradient([
        [0, '#16205C'],
        [0.35, '#3A3C9C'],
        [0.62, '#7A58C0'],
        [1, '#35246E'],
      ]),
    ) +
    at(360, 410, scenery.rays(900, 26, '#FFE9A8', 0.3)) +
    stars.join('') +
    at(92, 690, scenery.castle(NIGHT_WALLS, NIGHT_ROOFS)) +
    at(640, 694, scenery.castle(NIGHT_WALLS, NIGHT_ROOFS), 0.8) +
    path(`M0 700Q180 620 360 640T720 690V${1280 + extraHeight}H0Z`, gradient(['#5A49A8', '#2C1E5C'])) +
    lights.join('')
  );
}

/** Half the width of the runway at the given distance from its upper end. */
const runwayHalfWidth = (length: number) => 38 + (length * 259) / 640;

/** Runway for the notes. Starts at 0, 0 and runs down. */
export function runway(length: number) {
  const width = runwayHalfWidth(length);
  const edges = `M-38 0L${-width} ${length}M38 0L${width} ${length}`;
  const light = gradientBetween(0, 0, 0, length, [
    [0, '#FFF6B8', 0.95],
    [0.4, '#FFD873', 0.55],
    [1, '#FFB3D1', 0.12],
  ]);
  return path(`M-38 0H38L${width} ${length}H${-width}Z`, light) + line(edges, INK, 11) + line(edges, '#FFE98A', 5.4);
}

const CRESCENT = 'M8 -24A25 25 0 1 0 24 10A21 21 0 0 1 8 -24Z';

/** Colours and signs of the two voices: bark and howl. */
const VOICES = [
  {
    colors: ['#FF9C7D', '#E8492F', '#AE2A20'],
    rim: '#8E1B12',
    sign: (size: number) => at(0, 0, path(boneOutline(size * 1.06, size * 0.5), '#FFFDF4', ink(3.6)), 1, -28),
  },
  {
    colors: ['#8FDCFF', '#3D9BE6', '#2469B4'],
    rim: '#174A85',
    sign: (size: number) => at(0, 0, path(CRESCENT, '#FFF2A6', ink(3.6)), size / 40),
  },
] as const;

export const voiceNote = (voice: 0 | 1) => {
  const { colors, rim, sign } = VOICES[voice];
  return circle(0, 4, 54, rim, ink(6)) + circle(0, -4, 51, gradient([colors[0], colors[1]])) + at(0, -5, sign(54));
};

/** Large button for one of the voices. */
export const voiceButton = (voice: 0 | 1) => {
  const { colors, sign } = VOICES[voice];
  return (
    circle(0, 10, 112, INK, { opacity: 0.3 }) +
    circle(0, 6, 110, colors[2], ink(6)) +
    circle(0, -6, 104, gradient([colors[0], colors[1]])) +
    line('M-74 -62A98 98 0 0 1 74 -62', '#fff', 7, { opacity: 0.6 }) +
    at(0, -34, sign(voice ? 62 : 88))
  );
};

/** Target ring. The player has to tap when a note reaches it. */
export const targetRing = () =>
  scenery.halos(
    Array.from({ length: 24 }, (_, i) => [118 - 3 * i, 0.035] as const),
    '#FFF9B8',
  ) +
  circle(0, 0, 74, 'none', stroke(INK, 17)) +
  circle(0, 0, 74, 'none', stroke('#FFF07A', 9));

/** Wave that spreads when the player hits a note. */
export const hitWave = () => circle(0, 0, 74, 'none', stroke('#FFFDE0', 12));

export const musicNote = () =>
  line('M-6 14V-26L16 -20V-6', INK, 12) +
  ellipse(-13, 15, 12, 9, INK) +
  line('M-6 14V-26L16 -20V-6', '#FFE98A', 5) +
  ellipse(-13, 15, 8, 5.6, '#FFE98A');

export const stageCloud = () =>
  path(
    'M-134 22C-144 -10 -98 -22 -78 -8C-62 -34 -8 -38 12 -14C38 -38 92 -26 96 -2C132 -10 154 22 128 40C110 56 -110 56 -128 44C-138 40 -138 30 -134 22Z',
    ...([gradient(['#FFFFFF', '#D9D0FA']), ink()] as const),
  );

const HEAD_PARTS = ['earFar', 'earNear', 'head', 'mouth', 'eyes', 'hat', 'ribbon', 'collar'];

/** Choir singer without the head. Origin: the feet. */
export const headlessSinger = (id: string) => dressed(id, withoutParts(...HEAD_PARTS, 'weapon'));

/** Head of a singer while howling. Pivot: 0, 0. */
export const howlingHead = (id: string) => at(2, -10, headWithoutParts(id, ['hat', 'ribbon'], 'closed', 'oh'));
