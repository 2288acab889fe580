import { at, circle, ellipse, gradient, INK, ink, line, path, rect, type Stop, stroke } from './core';
import { sparkle } from './marks';
import type { GradientColors } from './palette';
import { glow } from './scenery';

// This file draws a witch's laboratory. Its glass apparatus has the shape of a balloon dog; liquid enters the dog at
// the tail and leaves it at the nose.

const WALL_COLORS: readonly Stop[] = ['#2A1A56', '#5A3490', '#9A5CC0', '#4A2A78'];

/** Bottle on the shelf. Has no outline, because it is part of the background. */
const bottle = (color: string) =>
  rect(-8, -62, 16, 26, 4, '#D8B8F0', { opacity: 0.5 }) +
  path('M-8 -40H8C8 -28 26 -22 26 -2C26 8 -26 8 -26 -2C-26 -22 -8 -28 -8 -40Z', color, { opacity: 0.75 }) +
  ellipse(-10, -12, 4, 8, '#fff', { opacity: 0.5 }) +
  rect(-9, -70, 18, 12, 4, '#7A4A9E');

const BOTTLE_POSITIONS = [
  [512, '#7FE0CC', 1],
  [572, '#FFB347', 1.2],
  [640, '#FF8FB0', 0.9],
  [694, '#9FC4F6', 1.1],
] as const;

const GLINT_POSITIONS = [
  [300, 330, 12],
  [60, 520, 10],
  [420, 640, 8],
  [330, 600, 10],
  [690, 440, 10],
  [44, 330, 8],
] as const;

/** Background with `extraHeight` above and below for tall screens. */
export function laboratoryWall(extraHeight: number): string {
  const rows = Array.from({ length: Math.ceil((780 + extraHeight) / 78) }, (_, i) => 852 - 78 * i);
  const bricks = rows.flatMap((y, row) =>
    Array.from({ length: 7 }, (_, i) => rect(i * 138 - (row % 2) * 69 - 40, y, 130, 70, 12, '#fff', { opacity: 0.04 })),
  );
  return (
    rect(0, -extraHeight, 720, 1280 + 2 * extraHeight, 0, gradient(WALL_COLORS)) +
    bricks.join('') +
    at(380, 620, glow(400, '#FFC8F4', 0.75, 24), [1, 0.85]) +
    rect(468, 300, 270, 14, 5, '#3A1F68') +
    BOTTLE_POSITIONS.map(([x, color, scale]) => at(x, 300 - 4 * scale, bottle(color), scale)).join('') +
    GLINT_POSITIONS.map(([x, y, size]) => at(x, y, sparkle(size, '#FFE9FF'))).join('')
  );
}

/** Light around the rune that is being made. */
export const runeGlow = (): string => glow(110, '#C8F0FF', 0.9, 18);

/** Table with shadows. Its front is `depth` high. */
export const table = (depth: number): string =>
  rect(-10, 60, 740, depth, 0, gradient(['#8A5230', '#4A2517'])) +
  [120, 300, 480, 660].map((x) => rect(x, 84, 4, depth, 0, INK, { opacity: 0.25 })).join('') +
  rect(-10, 3, 740, 68, 0, gradient(['#E8B277', '#C98850']), ink(5)) +
  line('M-10 10H730', '#FFE0A8', 4, { opacity: 0.8 }) +
  rect(-10, 60, 740, 22, 0, gradient(['#B8713F', '#8A5230']), ink(4.6)) +
  ellipse(384, 33, 226, 16, INK, { opacity: 0.3 }) +
  ellipse(636, 31, 84, 13, INK, { opacity: 0.3 });

type Bubble = readonly [x: number, y: number, radius: number];

const bubbles = (list: readonly Bubble[]) =>
  list
    .map(
      ([x, y, radius]) =>
        circle(x, y, radius, '#fff', { opacity: 0.5 }) + circle(x, y, radius, 'none', stroke('#fff', 2)),
    )
    .join('');

const glassTube = (width: number, height: number, inset: number, fill: string, extraHeight = {}) =>
  rect(
    inset - width / 2,
    inset - height / 2,
    width - 2 * inset,
    height - 2 * inset,
    Math.min(width, height) / 2 - inset,
    fill,
    extraHeight,
  );

/** Liquid in a part of the glass dog. Drawn in white, because the client tints it. */
export const liquid = (width: number, height: number): string => glassTube(width, height, 1, '#fff');

/** Glass tube for one part of the balloon dog, drawn over the liquid. Tubes on the far side have no highlights. */
export function glassBodyPart(width: number, height: number, isFar: boolean, list: readonly Bubble[] = []): string {
  const radius = Math.min(width, height) / 2;
  const highlight =
    height >= width
      ? line(`M${-width * 0.24} ${radius - height / 2}V${height * 0.1}`, '#fff', width * 0.14) +
        circle(-width * 0.24, height * 0.1 + width * 0.26, width * 0.07, '#fff')
      : line(`M${radius - width / 2} ${-height * 0.24}H${width * 0.12}`, '#fff', height * 0.13) +
        circle(width * 0.12 + height * 0.24, -height * 0.24, height * 0.065, '#fff');
  const light: readonly Stop[] = [
    [0, '#FFFFFF', 0.56],
    [1, '#FFFFFF', 0],
  ];
  return (
    glassTube(width, height, 0, isFar ? 'none' : gradient(light), ink(5.4)) +
    glassTube(width, height, 5, 'none', { ...stroke('#fff', 4), opacity: isFar ? 0.2 : 0.42 }) +
    (isFar ? '' : at(0, 0, highlight)) +
    bubbles(list)
  );
}

/** Knot between two parts of the balloon dog. */
export const balloonKnot = (): string =>
  circle(0, 0, 18, gradient([[0, '#FFFFFF', 0.3] as const, [1, '#FFFFFF', 0] as const]), ink(5)) +
  ellipse(-5, -7, 6, 4, '#fff', { opacity: 0.8 });

export const dogNose = (): string =>
  circle(0, 0, 21, gradient(['#5A3040', '#3A1C12']), ink(5)) + ellipse(-6, -8, 7, 4.6, '#fff', { opacity: 0.8 });

const cheeks = (spread: number, size: number) =>
  [-1, 1].map((side) => ellipse(7 + side * spread, 20, 12 * size, 8 * size, '#FF8FC8', { opacity: 0.75 })).join('');

const FACES = {
  /** Face of the glass dog before the liquid arrives. */
  worried:
    [
      [-24, 13, 17],
      [36, 12, 16],
    ]
      .map(
        ([x, width, height]) =>
          ellipse(x, -16, width, height, '#2A130D') + circle(x - 4, -23, 5, '#fff') + circle(x + 4, -9, 2.4, '#fff'),
      )
      .join('') +
    line('M-44 -42q12 -10 26 -4M26 -44q14 -6 24 4', INK, 5.4) +
    cheeks(53, 1) +
    line('M12 26q12 10 24 0t24 0', INK, 5.4),
  /** Face of the glass dog while it holds its breath. */
  full:
    line('M-38 -26L-16 -14L-38 -4M52 -26L30 -14L52 -4', INK, 6) +
    line('M-44 -44q14 -4 26 6M28 -38q12 -10 26 -6', INK, 5.4) +
    cheeks(56, 1.7) +
    ellipse(8, 26, 7, 5, '#2A130D'),
  /** Face of the glass dog while it sneezes. */
  sneeze:
    line('M-40 -14q12 -12 24 0M26 -14q12 -12 24 0', INK, 6) +
    cheeks(53, 1.1) +
    ellipse(38, 24, 19, 17, '#7A1F3A', ink(5)) +
    ellipse(38, 32, 11, 7, '#FF8FA8'),
} as const;
export const FACE_NAMES = Object.keys(FACES) as (keyof typeof FACES)[];
export const dogFace = (name: keyof typeof FACES): string => FACES[name];

const BRASS: GradientColors = ['#FFE88A', '#D98A1E'];

/** Funnel. Origin: the lower end of the spout. */
export const funnel = (): string =>
  path('M-97 -120H61L21 -38V0H-21V-38Z', gradient(BRASS), ink(5.4)) +
  line('M-73 -104H3M-7 -34V-8', '#fff', 6, { opacity: 0.7 }) +
  rect(-109, -138, 182, 28, 14, gradient(BRASS), ink(5.4));

/** Cushion on its base. Origin: middle of the seat. */
export const cushion = (): string =>
  path('M-70 12H70L58 58H-58Z', gradient(BRASS), ink(5.4)) +
  path('M-80 0C-80 -26 80 -26 80 0C88 20 -88 20 -80 0Z', gradient(['#F2583C', '#B42A1D']), ink(5));

export const drop = (): string =>
  path('M0 -20C-12 2 -14 16 0 20C14 16 12 2 0 -20Z', gradient(['#D6F4FF', '#3C9BEB']), ink(4.4));

/** Empty slot for a rune. */
export const emptyRuneSlot = (): string =>
  circle(0, 0, 62, '#fff', { opacity: 0.16 }) +
  circle(0, 0, 62, 'none', { ...stroke('#FFE9FF', 5), 'stroke-dasharray': '20 14', opacity: 0.85 });

/** Border of a name plate in the colour of its rune. */
export const namePlateBorder = (width: number, height: number, [light, dark]: GradientColors): string =>
  rect(3, 5, width - 6, height - 8, 22, INK, { opacity: 0.3 }) +
  rect(3, 2, width - 6, height - 8, 22, gradient([light, dark]), ink(4.6));

export const arrow = (): string => path('M-37 -18H-3V-36L35 0L-3 36V18H-37Z', gradient(['#FFE88A', '#F7A823']), ink(5));
