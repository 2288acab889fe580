import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { sparkle } from './marks';
import { BRASS, type GradientColors } from './palette';
import { halos } from './scenery';
import { sticker } from './stickers';
import { backdrop } from './tallScene';

// This file draws a cave with large crystals that contain gifts. A dog licks one of them.

interface CrystalColors {
  /** Two colours of the small crystal that is shown in an item cell. */
  readonly gem: GradientColors;
  /** Colours of the large crystal from top to bottom. */
  readonly body: GradientColors;
  /** Colour of the large crystal's dark side. */
  readonly shade: string;
  /** Colour of the bright area below the large crystal's tip. */
  readonly light: string;
  /** Colour of the outlines of the things inside the large crystal. */
  readonly rim: string;
}

// biome-ignore format: a colour a line
export const CRYSTAL_COLORS = {
  green: { gem: ['#C8F58A', '#5FB436'], body: ['#F4FFE0', '#CFF799', '#86CF52'], shade: '#3F8F2B', light: '#E4FCC0', rim: '#4E9A35' },
  blue: { gem: ['#A8E8FF', '#2F8FE0'], body: ['#EAFAFF', '#AEEAFF', '#58B0F0'], shade: '#1F6FC4', light: '#D2F4FF', rim: '#2F79C8' },
  purple: { gem: ['#E2BCFF', '#8A4FDC'], body: ['#F6E6FF', '#D9AEFC', '#A469EA'], shade: '#7A3FD2', light: '#E9CCFF', rim: '#7A48CF' },
  orange: { gem: ['#FFD890', '#F08A1E'], body: ['#FFF6DC', '#FFDC98', '#F7A23A'], shade: '#D06A12', light: '#FFEBC4', rim: '#C8701C' },
  red: { gem: ['#FFB4A8', '#DC3442'], body: ['#FFE9E4', '#FFB9AE', '#EC5660'], shade: '#B81E33', light: '#FFD8D0', rim: '#BE3140' },
} as const satisfies Record<string, CrystalColors>;
export type CrystalColor = keyof typeof CRYSTAL_COLORS;

/** Half the width of the large crystal. Its foot is at 0, 0. */
const HALF_WIDTH = 112;
const HEIGHT = 500;
const SHOULDER_Y = HALF_WIDTH * 1.05 - HEIGHT;
const OUTLINE = `M0 ${-HEIGHT}L${HALF_WIDTH} ${SHOULDER_Y}V-56L56 0H-56L${-HALF_WIDTH} -56V${SHOULDER_Y}Z`;
/** Position of the upper end of the crystal's front edge. */
const [EDGE_X, EDGE_Y] = [HALF_WIDTH * 0.42, SHOULDER_Y + HALF_WIDTH * 0.26];

/** Large crystal with things frozen inside. */
export function largeCrystal(color: CrystalColor) {
  const { body, shade, light, rim } = CRYSTAL_COLORS[color];
  const frozen = (name: string, x: number, y: number, size: number, angle: number) =>
    at(x, y, sticker(name, size, 1.5, rim), 1, angle);
  const contents =
    at(0, -220, halos(GLOW_RINGS, '#FFFFFF'), [1, 1.25]) +
    frozen('wrapped-gift', -4, -214, 132, -8) +
    frozen('coin', -58, -108, 46, 0) +
    frozen('gem-stone', 44, -112, 48, 14) +
    path(`M0 ${-HEIGHT}L${HALF_WIDTH} ${SHOULDER_Y}V0H${EDGE_X}V${EDGE_Y}Z`, shade, { opacity: 0.42 }) +
    path(`M${-HALF_WIDTH} ${SHOULDER_Y}V0H${EDGE_X}V${EDGE_Y}Z`, light, { opacity: 0.3 }) +
    path(`M0 ${-HEIGHT}L${-HALF_WIDTH} ${SHOULDER_Y}L${EDGE_X} ${EDGE_Y}Z`, '#fff', { opacity: 0.62 }) +
    path(`M${-HALF_WIDTH} ${SHOULDER_Y + 140}l60 -50v40l-60 50Z`, '#fff', { opacity: 0.35 }) +
    line(`M${18 - HALF_WIDTH} ${SHOULDER_Y + 34}V-120`, '#fff', 10, { opacity: 0.85 });
  return path(OUTLINE, gradient(body)) + clip(OUTLINE, contents) + path(OUTLINE, 'none', ink(6));
}

/** Radius and opacity of each of the 30 thin rings that form a soft light. */
const GLOW_RINGS = Array.from({ length: 30 }, (_, i) => [124 - 4 * i, 0.045] as const);

const crack = (d: string) => line(d, '#4A2089', 9) + line(d, '#FFFFFF', 4);
/** Cracks after the first and after the second hit with the pickaxe. */
export const CRACKS = [
  crack('M104 -206L76 -214L64 -244L34 -232M76 -214L64 -180L36 -170L30 -140M64 -244L72 -282L58 -308'),
  crack('M34 -232L2 -262L-30 -248L-56 -280M2 -262L8 -318L-18 -352M30 -140L-8 -128L-40 -150L-84 -138M-8 -128L-2 -84'),
];

/** Splinter of a broken crystal. */
export const splinter = (color: CrystalColor, size: number) =>
  path(`M0 ${-1.4 * size}L${size} 0L0 ${1.4 * size}L${-size} 0Z`, CRYSTAL_COLORS[color].gem[0], ink(4)) +
  path(`M0 ${-1.4 * size}L${size} 0L0 ${1.4 * size}Z`, CRYSTAL_COLORS[color].gem[1], { opacity: 0.7 });

/** Snow around the foot of the crystal. */
export const snow = () =>
  path(
    'M-86 4C-96 -30 -60 -34 -44 -24C-26 -44 14 -42 28 -24C52 -36 92 -28 86 4C50 14 -50 14 -86 4Z',
    gradient(['#FFFFFF', '#D5D9F8']),
    ink(),
  );

/** Small crystal. Origin: middle of the foot. */
export function smallCrystal(width: number, height: number, [light, dark]: GradientColors) {
  const top = width * 1.05 - height;
  const foot = width * 0.5;
  const outline = `M0 ${-height}L${width} ${top}V${-foot}L${foot} 0H${-foot}L${-width} ${-foot}V${top}Z`;
  const [x, y] = [width * 0.34, top + width * 0.24];
  return (
    path(outline, light) +
    path(`M0 ${-height}L${width} ${top}V${-foot}L${foot} 0H${x}V${y}Z`, dark) +
    path(`M0 ${-height}L${-width} ${top}L${x} ${y}Z`, '#fff', { opacity: 0.45 }) +
    line(`M${-width * 0.66} ${top + width * 0.7}V${-foot - height * 0.2}`, '#fff', Math.max(3, width * 0.09), {
      opacity: 0.8,
    }) +
    path(outline, 'none', ink())
  );
}

/** Pickaxe that a character holds. Origin: the point where the paw grips it. */
export const pickaxe = () =>
  rect(-5, -92, 11, 134, 5, gradient(['#C98A4B', '#7D4325'], 'right'), ink(4.6)) +
  path(
    'M-58 -62C-42 -98 -14 -104 0 -104C16 -104 44 -98 60 -62C40 -80 18 -84 0 -84C-16 -84 -38 -80 -58 -62Z',
    gradient(['#F4F8FF', '#93A5C4']),
    ink(),
  ) +
  rect(-10, -108, 21, 28, 6, gradient(BRASS), ink(4));

/** Wide-open eyes. Origin: middle of the head. */
export const wideEyes = () =>
  [
    [-18, 13, 15],
    [36, 11.5, 14.5],
  ]
    .map(
      ([x, rx, ry]) =>
        ellipse(x, -2, rx, ry, '#fff', ink(4.4)) + circle(x + 5, 0, 6.4, '#2A130D') + circle(x + 3, -3, 2.2, '#fff'),
    )
    .join('') + line('M-36 -22Q-26 -32 -12 -28M50 -24Q42 -32 30 -29', INK, 5.2);

export const gapingMouth = () =>
  path('M-6 28Q2 22 11 27Q20 22 29 28C31 46 22 56 12 56C1 56 -8 46 -6 28Z', '#8E2B2B', ink(4.4));

/** Tongue at twice its normal length. Starts at 0, 0 and runs to the right. */
export const tongue = () =>
  line('M0 0C32 26 78 -18 126 -48', INK, 35) +
  path('M106 -76C126 -92 142 -76 138 -50C142 -22 128 -6 110 -22C100 -32 98 -66 106 -76Z', '#FF9C97', ink()) +
  line('M0 0C32 26 78 -18 118 -44', '#FF9C97', 25) +
  line('M8 8C36 24 78 -14 114 -38', '#D95C62', 4, { opacity: 0.8 }) +
  line('M14 0C36 10 74 -24 104 -46', '#FFD3CF', 5, { opacity: 0.85 });

const NIGHT: readonly Stop[] = [
  [0, '#1E2066'],
  [0.45, '#4C3FA6'],
  [0.85, '#9C6AD4'],
  [1, '#6A45A8'],
];
const LIGHT_RINGS = Array.from({ length: 70 }, (_, i) => [420 - 6 * i, 0.018] as const);

/** Distant crystal without an outline: position, half width, height, angle, colours, opacity. */
type FarCrystal = readonly [
  x: number,
  y: number,
  w: number,
  h: number,
  angle: number,
  color: GradientColors,
  opacity: number,
];
const [VIOLET, BLUE, ROSE]: readonly GradientColors[] = [
  ['#B99AF0', '#8A68D0'],
  ['#9FC4F6', '#6A86D8'],
  ['#E8A8E0', '#B878C8'],
];
// biome-ignore format: as many to a line as fit
const FLOOR_CRYSTALS: readonly FarCrystal[] = [
  [60, 700, 40, 360, -6, VIOLET, 0.5], [140, 710, 30, 250, 8, BLUE, 0.5], [640, 700, 44, 390, 7, VIOLET, 0.5],
  [560, 710, 28, 240, -7, ROSE, 0.5], [700, 720, 30, 250, 14, BLUE, 0.6], [12, 720, 32, 240, -12, ROSE, 0.6],
];
// biome-ignore format: as many to a line as fit
const CEILING_CRYSTALS: readonly FarCrystal[] = [
  [40, -300, 26, 190, 184, BLUE, 0.45], [250, -300, 20, 230, 177, VIOLET, 0.4], [470, -300, 24, 250, 185, ROSE, 0.4],
  [610, -300, 30, 220, 175, VIOLET, 0.45],
];
// biome-ignore format: as many to a line as fit
const GLINTS = [
  [36, 340, 7], [96, 258, 4], [160, 410, 5], [218, 336, 4], [232, 524, 5], [250, 468, 4], [430, 260, 7], [498, 360, 5],
  [546, 438, 7], [588, 300, 4], [626, 254, 6], [676, 408, 5],
] as const;

const farCrystals = (list: readonly FarCrystal[]) =>
  list
    .map(([x, y, w, h, angle, [light, dark], opacity]) =>
      at(
        x,
        y,
        path(`M0 ${-h}L${w} ${w * 1.05 - h}V20H${-w}V${w * 1.05 - h}Z`, light, { opacity }) +
          path(`M0 ${-h}L${w} ${w * 1.05 - h}V20H${w * 0.3}V${w * 1.3 - h}Z`, dark, { opacity }),
        1,
        angle,
      ),
    )
    .join('');

/** Cave, 860 high on the lowest screen. */
export const cave = () =>
  backdrop(860, NIGHT) +
  at(366, 440, halos(LIGHT_RINGS, '#F3CCFF')) +
  farCrystals(FLOOR_CRYSTALS) +
  farCrystals(CEILING_CRYSTALS) +
  path('M0 690C140 646 580 646 720 692V860H0Z', gradient(['#7C5CC0', '#45307E'])) +
  path('M0 712C160 666 560 666 720 712V860H0Z', gradient(['#8E6ED2', '#4B3488'])) +
  GLINTS.map(([x, y, size]) => at(x, y, sparkle(size, '#FFF3FF'))).join('');

/** Shadow of the large crystal, and two small crystals beside it. */
export const sideCrystals = () =>
  ellipse(0, 0, 220, 26, INK, { opacity: 0.3 }) +
  at(-96, -10, smallCrystal(34, 150, CRYSTAL_COLORS.blue.gem), 1, -20) +
  at(100, -10, smallCrystal(36, 168, CRYSTAL_COLORS.orange.gem), 1, 20);
