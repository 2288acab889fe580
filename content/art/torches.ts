import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { paw, sparkle } from './marks';
import { BRASS, type GradientColors } from './palette';
import * as scenery from './scenery';

// This file draws torches whose flames look like dogs: a puppy on bamboo, a foxlike dog on the big torch, a dragon on
// gold. The foot of each torch and the base of each flame are at (0, 0).

export const TORCH_KINDS = ['puppy', 'blaze', 'dragon'] as const;
export type TorchKind = (typeof TORCH_KINDS)[number];

const addMirrorImage = (body: string) => body + at(0, 0, body, [-1, 1]);

const DOG_FLAME =
  'M0 10C-34 10 -58 4 -72 -12C-82 -6 -96 -6 -108 -14C-99 -22 -95 -32 -96 -42C-106 -42 -115 -49 -120 -59C-105 -62 -94 -72 -91 -88C-89 -106 -94 -122 -101 -142C-112 -174 -107 -204 -80 -232C-80 -202 -64 -178 -36 -164C-36 -184 -20 -194 4 -222C2 -198 16 -184 36 -164C64 -178 80 -202 80 -232C107 -204 112 -174 101 -142C94 -122 89 -106 91 -88C94 -72 105 -62 120 -59C115 -49 106 -42 96 -42C95 -32 99 -22 108 -14C96 -6 82 -6 72 -12C58 4 34 10 0 10Z';
const PUPPY_FLAME =
  'M0 10C-50 10 -82 -14 -84 -54C-85 -88 -62 -112 -34 -120C-34 -146 -10 -150 -2 -184C14 -164 8 -150 18 -140C24 -146 26 -154 24 -164C44 -146 46 -130 38 -118C64 -110 85 -88 84 -54C82 -14 50 10 0 10Z';

interface FlameStyle {
  outline: string;
  glow: string;
  outerColors: GradientColors;
  innerColor: string;
  cheeks: string;
  /** Horns behind the fire. */
  horns?: string;
  /** Ears in front of the fire. */
  ears?: string;
  /** Eyebrows in front of the fire. */
  brows?: string;
}

const POINTED_EARS = path(
  'M-86 -136C-96 -162 -94 -184 -82 -202C-78 -182 -64 -166 -44 -154C-60 -152 -76 -146 -86 -136Z',
  '#000',
);
const flameEars = (color: string) => addMirrorImage(POINTED_EARS.replace('#000', color));
const BROWS = line('M-56 -94Q-40 -99 -26 -89M52 -94Q38 -99 24 -89', INK, 6.5);
const WHISKER_PATH = 'M-74 -28C-98 -16 -112 -36 -130 -24';

const FLAME_STYLES: Record<TorchKind, FlameStyle> = {
  puppy: {
    outline: PUPPY_FLAME,
    glow: '#FF7A3A',
    outerColors: ['#F9982E', '#FFD23F'],
    innerColor: '#FFE98A',
    cheeks: '#FFF9D0',
    ears: addMirrorImage(
      path(
        'M-50 -112C-92 -124 -120 -94 -116 -46C-106 -58 -100 -52 -96 -30C-80 -44 -72 -66 -62 -78Z',
        gradient(['#F9982E', '#E8632B']),
        ink(6),
      ),
    ),
  },
  blaze: {
    outline: DOG_FLAME,
    glow: '#FF7A2A',
    outerColors: ['#DE3626', '#FF7A2A', '#FFC23A'],
    innerColor: '#FFC23A',
    cheeks: '#FFF3B4',
    brows: BROWS,
  },
  dragon: {
    outline: DOG_FLAME,
    glow: '#A855E8',
    outerColors: ['#5B2BC4', '#A855E8', '#F08BFF'],
    innerColor: '#F5A6FF',
    cheeks: '#FFE6F8',
    horns: addMirrorImage(
      path('M-40 -150C-66 -168 -62 -196 -40 -214C-44 -196 -30 -184 -16 -162Z', gradient(['#FFE88A', '#F7A823']), ink()),
    ),
    ears: addMirrorImage(line(WHISKER_PATH, INK, 11) + line(WHISKER_PATH, '#FFD65A', 4.6)),
    brows: BROWS,
  },
};

const eye = (x: number, y: number) =>
  ellipse(x, y, 12, 16, '#2A130D') +
  path(`M${x - 9} ${y + 4}A10 13 0 0 0 ${x + 9} ${y + 4}A12 9 0 0 1 ${x - 9} ${y + 4}Z`, '#B4510F') +
  ellipse(x - 4, y - 6, 5, 6, '#fff') +
  circle(x + 4, y + 7, 2.2, '#fff', { opacity: 0.85 });

const nose = () =>
  path('M-15 -46C-15 -54 -8 -56 -2 -56C5 -56 12 -54 12 -46C12 -38 5 -32 -2 -32C-8 -32 -15 -38 -15 -46Z', '#2A130D') +
  ellipse(-6, -49, 5, 3, '#fff', { opacity: 0.75 });

export function flameDog(kind: TorchKind): string {
  const { outline, glow, outerColors, innerColor, cheeks, horns = '', ears = '', brows = '' } = FLAME_STYLES[kind];
  const light =
    path(
      'M-30 -60C-44 -96 -22 -112 -16 -130C-10 -144 0 -150 3 -178C8 -152 20 -146 22 -126C38 -112 42 -90 28 -60Z',
      innerColor,
      { opacity: 0.75 },
    ) +
    path(
      'M-130 -36C-100 -58 -52 -52 -36 -36C-22 -42 -14 -54 0 -56C14 -54 22 -42 36 -36C52 -52 100 -58 130 -36V20H-130Z',
      cheeks,
    ) +
    path('M-130 20V-240H-84C-84 -150 -92 -60 -44 20Z', INK, { opacity: 0.07 });
  return (
    at(0, 6, path(outline, glow, { opacity: 0.34 }), 1.13) +
    horns +
    path(outline, gradient(outerColors), ink(6.5)) +
    (outline === DOG_FLAME ? flameEars(innerColor) : '') +
    clip(outline, light) +
    path(outline, 'none', ink(6.5)) +
    ears +
    eye(-36, -66) +
    eye(32, -66) +
    brows +
    ellipse(-62, -36, 13, 8, '#F0512E', { opacity: 0.45 }) +
    ellipse(58, -36, 13, 8, '#F0512E', { opacity: 0.45 }) +
    path('M-20 -30Q-10 -24 -2 -32Q7 -24 17 -30C17 -8 8 0 -2 0C-13 0 -20 -8 -20 -30Z', '#8E2B2B', ink()) +
    path('M-12 -10Q-2 -20 9 -10Q5 -3 -2 -3Q-8 -3 -12 -10Z', '#FF8F8A') +
    nose()
  );
}

/** Tongue over the mouth of a flame when a hot dog is near. */
export const lickingTongue = () =>
  path('M8 -16C6 2 -14 16 -40 15C-52 14 -52 2 -42 -1C-30 -4 -22 -10 -16 -20Z', '#FF8F8A', ink()) +
  line('M-4 -8Q-16 3 -32 6', '#D84A48', 3.6);

/** Width and colours of each torch's stick. */
const STICK_STYLES: Record<TorchKind, { width: number; colors: GradientColors }> = {
  puppy: { width: 28, colors: ['#C6EA78', '#5E9E34'] },
  blaze: { width: 24, colors: ['#B8713F', '#7D4325'] },
  dragon: { width: 24, colors: ['#FFE88A', '#F7A823'] },
};

const FLAME_CUPS: Record<TorchKind, string> = {
  puppy: rect(-24, 4, 48, 34, 10, gradient(['#F2D6A0', '#C9975A']), ink(5.5)) + line('M-21 21H21', '#8F5633', 4),
  blaze:
    path('M-40 6H40L25 52H-25Z', gradient(['#F4F8FF', '#8FA2C2']), ink()) +
    rect(-47, -4, 94, 18, 9, gradient(BRASS), ink()) +
    at(0, 32, paw('#B42A1D'), 0.62),
  dragon: path(
    'M-46 -12C-46 30 -26 50 0 50C26 50 46 30 46 -12L22 12L0 -4L-22 12Z',
    gradient(['#7A5BE0', '#3F2A86']),
    ink(5.5),
  ),
};

/** Height from the foot of the torch to its flame. */
export const FLAME_HEIGHT = 164;

/** The torch without its flame. */
export function torchHandle(kind: TorchKind, length = FLAME_HEIGHT): string {
  const { width, colors } = STICK_STYLES[kind];
  const bambooRings = { puppy: 'M-14 -92H14M-14 -44H14', blaze: '', dragon: '' }[kind];
  return (
    rect(-width / 2, 26 - length, width, length - 22, 8, gradient(colors, 'right'), ink(5.5)) +
    (length === FLAME_HEIGHT ? line(bambooRings, INK, 4.4) : '') +
    (kind === 'blaze' && length === FLAME_HEIGHT ? rect(-12, -92, 24, 40, 3, '#E5482D', ink(4)) : '') +
    at(0, -length, FLAME_CUPS[kind])
  );
}

/** Icon of a torch: the flame on a short stick. */
export const torchIcon = (kind: TorchKind) => {
  const [scale, base] = kind === 'puppy' ? [0.34, 25] : [0.297, 30];
  const stickLength = 54;
  return at(0, base, at(0, stickLength, torchHandle(kind, stickLength)) + flameDog(kind), scale, 3);
};

/** Length of stick between two notches, in pixels. */
export const NOTCH_DISTANCE = 92;

/** Piece of the stick in the progress bar. It is repeated to form the whole stick. */
export const stickPiece = (kind: TorchKind) =>
  rect(-6, 2, NOTCH_DISTANCE + 12, 26, 0, gradient(STICK_STYLES[kind].colors), ink(4)) +
  rect(0, 7, NOTCH_DISTANCE, 4, 2, '#fff', { opacity: 0.4 }) +
  line(`M${NOTCH_DISTANCE - 2} 3V27`, INK, 4);

const DUSK_SKY: readonly Stop[] = [
  [0, '#1B2766'],
  [0.55, '#4B3A9C'],
  [1, '#C0607E'],
];
const FAR_TREE_COLORS: GradientColors = ['#2F3577', '#262B63'];
const NEAR_TREE_COLORS: GradientColors = ['#343B80', '#2B3070'];

/** Clearing at night, where the torches stand. */
export const torchClearing = (width: number, height: number) =>
  rect(0, 0, width, height, 0, gradient(DUSK_SKY)) +
  at(
    width / 2,
    182,
    scenery.halos(
      [
        [300, 0.12],
        [235, 0.144],
        [175, 0.19],
        [120, 0.24],
      ],
      '#FF8A5C',
    ),
  ) +
  scenery.scatter([[48, 396, 0.9]], () => scenery.pine(FAR_TREE_COLORS)) +
  scenery.scatter([[608, 392, 0.8]], () => scenery.pine(FAR_TREE_COLORS)) +
  scenery.scatter(
    [
      [168, 390, 0.7],
      [478, 390, 0.7],
    ],
    () => scenery.pine(NEAR_TREE_COLORS),
  ) +
  path(`M0 386Q${width / 2} 346 ${width} 386V${height}H0Z`, gradient(['#5A8A5A', '#24463F'])) +
  ellipse(width / 2, 442, 250, 40, '#FFD98A', { opacity: 0.42 }) +
  [
    [44, 48, 8],
    [108, 116, 6],
    [174, 36, 6],
    [558, 116, 7],
    [478, 48, 8],
  ]
    .map(([x, y, radius]) => at(x, y, sparkle(radius, '#FFF6DC')))
    .join('') +
  line(`M0 2H${width}M0 ${height - 2}H${width}`, INK, 5);
