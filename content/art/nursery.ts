import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { sparkle } from './marks';
import { COCOA, type GradientColors, PROGRESS_TRACK_COLOR, QUALITIES, STEEL } from './palette';
import * as scenery from './scenery';

// This file draws the room in which relics are fed, with its high chair and table.

export const ROOM_SIZE = { width: 636, height: 446 } as const;
const { width, height } = ROOM_SIZE;
const WOOD: GradientColors = ['#F2C98E', '#C98A4B'];
const SKY: readonly Stop[] = [
  [0, '#1E6C8C'],
  [0.5, '#57B8AE'],
  [0.82, '#FFEAB4'],
];
const FAR_HILL_COLORS: GradientColors = ['#5FA99A', '#4B9088'];

export function eveningSky() {
  return (
    rect(0, 0, width, height, 0, gradient(SKY)) +
    at(318, 216, scenery.rays(460, 18, '#FFF8D6', 0.4)) +
    at(154, 348, scenery.castle(['#CDE6E0', '#8FC3BE'], ['#E58A7A', '#C9655F']), 0.84) +
    at(568, 352, scenery.pine(FAR_HILL_COLORS), 0.8) +
    at(614, 356, scenery.pine(FAR_HILL_COLORS), 0.6) +
    path(`M0 348Q318 312 ${width} 348V${height}H0Z`, gradient(['#8FCF7A', '#4E9A5A'])) +
    ellipse(318, 428, 270, 26, '#3C7F4C', { opacity: 0.35 }) +
    rect(0, height - 5, width, 5, 0, INK)
  );
}

const drawBothSides = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);

/** Back of the high chair, in the colours of the item's quality. */
export function chairBack(w: number, h: number, quality: number) {
  const { frame, ground, line: edge } = QUALITIES[quality - 1];
  return (
    rect(3, 3, w - 6, h - 6, 46, gradient(frame), ink(5.5)) +
    rect(20, 20, w - 40, h - 40, 31, gradient(ground), { stroke: edge, 'stroke-width': 4 }) +
    rect(38, 10, w - 76, 6, 3, '#fff', { opacity: 0.7 })
  );
}

/** Highlights on the back of the chair. Origin: the centre. */
export const chairLight = () =>
  clip(
    boxOutline(-113, -106, 226, 212, 31),
    path('M-120 -110H10L-70 133H-120Z', '#fff', { opacity: 0.14 }) + circle(0, 3, 100, '#FFF7C9', { opacity: 0.24 }),
  ) +
  at(-66, -85, sparkle(11)) +
  at(74, -89, sparkle(8)) +
  at(96, -39, sparkle(9));

/** Legs of the chair. Origin: middle between the feet. */
export const chairLegs = () =>
  drawBothSides((side) =>
    path(`M${70 * side} -110L${114 * side} 0H${138 * side}L${102 * side} -110Z`, gradient(WOOD), ink()),
  ) + rect(-114, -50, 228, 15, 7.5, gradient(WOOD), ink(4.4));

export const chairArms = () =>
  drawBothSides((side) => rect(side > 0 ? 110 : -142, -38, 32, 80, 14, gradient(WOOD), ink()));

/** Tray of the high chair. Origin: middle of its top. */
export const tray = () =>
  path(
    'M-164 0C-164 -16 -124 -22 0 -22C124 -22 164 -16 164 0V14C164 30 134 34 0 34C-134 34 -164 30 -164 14Z',
    gradient(['#E2A25C', '#B87538']),
    ink(5.5),
  ) + ellipse(0, 0, 154, 17, gradient(['#FFE9C2', '#F5C98A']), ink(3.6));

const GOLD: GradientColors = ['#FFF08A', '#FDB22A'];

/** Fist with a fork, waved by a hungry relic. Origin: middle of the fist. */
export function fork() {
  const prongs = 'M-13 -66V-48C-13 -36 13 -36 13 -48V-66M0 -66V-44';
  return (
    rect(-4, -34, 8, 50, 4, gradient(STEEL), ink(3.6)) +
    line(prongs, INK, 11) +
    line(prongs, '#DCE6F4', 4) +
    circle(0, 0, 19, gradient(GOLD), ink()) +
    line('M-7 4v8M1 5v9M9 3v8', INK, 3)
  );
}

/** Bib. Origin: middle of the upper edge. */
export const bib = () =>
  path('M-46 0Q0 14 46 0C62 30 54 62 0 66C-54 62 -62 30 -46 0Z', gradient(['#FFFFFF', '#D6E9FA']), ink()) +
  path('M-40 10Q0 23 40 10C48 32 42 53 0 57C-42 53 -48 32 -40 10Z', 'none', {
    stroke: '#7FC6F2',
    'stroke-width': 3,
    'stroke-dasharray': '7 6',
  });

/** Speech bubble for the burp of a relic that is full. */
export const burpBubble = () =>
  path('M-52 0C-52 -30 52 -30 52 0C52 26 10 30 -16 26L-40 42L-36 20C-46 14 -52 8 -52 0Z', '#FFFDF4', ink(4.4));

const STRIPES = { opacity: 0.24 };

/** Checked tablecloth behind the food. */
export function tablecloth(w: number, h: number) {
  const edge = `M20 2H${w - 20}a18 18 0 0 1 18 18V${h - 20}a18 18 0 0 1 -18 18H20a18 18 0 0 1 -18 -18V20a18 18 0 0 1 18 -18Z`;
  const columns = Array.from({ length: Math.ceil(w / 40) }, (_, i) =>
    rect(4 + i * 40, 0, 20, h, 0, '#F2876A', STRIPES),
  );
  const rows = Array.from({ length: Math.ceil(h / 40) }, (_, i) => rect(0, 4 + i * 40, w, 20, 0, '#F2876A', STRIPES));
  return (
    path(edge, '#FFF3D9') +
    clip(edge, columns.join('') + rows.join('')) +
    path(edge, 'none', { stroke: '#DDA077', 'stroke-width': 3 })
  );
}

/** Teat at the end of a progress bar that looks like a baby's bottle. Origin: the end of the bar. */
export const teat = () =>
  path('M12 -16C26 -14 22 -7 36 -8C46 -8 46 8 36 8C22 7 26 14 12 16Z', gradient(['#FFD0A6', '#F08A5A']), ink(4)) +
  rect(-6, -24, 20, 48, 7, gradient(['#8FDCFF', '#3D9BE6']), ink(4)) +
  rect(-1, -18, 4, 32, 2, '#fff', { opacity: 0.55 });

/** Ring around a bonus that a relic gets from its stars. It is golden if the bonus is active. */
export const starRing = (isActive: boolean) =>
  circle(0, 0, 42, isActive ? gradient(['#FFF3A0', '#F7A823']) : '#C9A87C', ink(4)) +
  circle(0, 0, 32, isActive ? gradient(['#7A58D8', '#4A2F9E']) : PROGRESS_TRACK_COLOR, ink(3)) +
  (isActive ? at(-24, -27, sparkle(9)) : '');

/** Ring around the selected bonus. */
export const selectionRing = () =>
  circle(0, 0, 46, 'none', ink(10)) + circle(0, 0, 46, 'none', { stroke: '#FFF07A', 'stroke-width': 5.5 });

/** Line between two neighbouring bonuses. */
export const starConnector = () => line('M-61 0H61', COCOA[0], 9) + line('M-61 0H61', '#FFC23D', 4);
