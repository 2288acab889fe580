import { at, circle, ellipse, gradient, INK, ink, line, path, rect } from './core';
import type { GradientColors } from './palette';

// This file draws the boxing ring of the arena.

const SILVER_COLORS: GradientColors = ['#F4F8FF', '#A9B8D0'];

/** Hall above the ring, with its lamps and the heads of the audience. */
export const arenaHall = (width: number, height: number): string => {
  const light = [
    [90, 250],
    [360, 360],
    [630, 470],
  ].map(([from, to]) =>
    path(
      `M${from - 14} -10H${from + 14}L${to + 200} ${height + 60}H${to - 200}Z`,
      gradient([
        [0, '#FFF6C8', 0.55],
        [1, '#FFF6C8', 0],
      ]),
    ),
  );
  const crowd = (y: number, shift: number, color: string) =>
    rect(0, y, width, height - y, 0, color) +
    Array.from({ length: 16 }, (_, i) =>
      at(i * 50 + shift, y - ((i * 5) % 3) * 4, FAN_SILHOUETTES[(i + shift) % 3].replaceAll('#000', color)),
    ).join('');
  return light.join('') + crowd(height - 114, 4, '#25397F') + crowd(height - 74, 30, '#1B2A66');
};

const FAN_SILHOUETTES = [
  circle(0, -8, 17, '#000') + path('M-17 -6L-16 -33L-2 -22ZM17 -6L16 -33L2 -22Z', '#000'),
  circle(0, -8, 17, '#000') + ellipse(-18, -4, 6, 13, '#000') + ellipse(18, -4, 6, 13, '#000'),
  circle(0, -8, 17, '#000') + circle(0, -27, 9, '#000') + circle(-18, -6, 8, '#000') + circle(18, -6, 8, '#000'),
];

export const ROPE_COLORS = { red: '#F2583C', white: '#FFFDF4', blue: '#3D8BE6' } as const;

/** Slightly sagging rope. The middle between its ends is at (0, 0). */
export const ringRope = (width: number, color: string): string => {
  const curve = (y: number, inset = 0) => `M${inset - width / 2} ${y}Q0 ${y + 9} ${width / 2 - inset} ${y}`;
  const isWhite = color === ROPE_COLORS.white;
  return (
    line(curve(0), INK, 21) +
    line(curve(0), color, 12) +
    (isWhite ? line(curve(3, 20), '#D9C9A6', 3) : line(curve(-2, 20), '#fff', 3, { opacity: 0.55 }))
  );
};

/** Clamp that fixes a rope to a post. */
export const ropeClamp = (): string => rect(-31, -16, 62, 32, 10, gradient(SILVER_COLORS), ink(4));

export const ringPost = (w: number, h: number, colors: GradientColors): string =>
  rect(2.5, 2.5, w - 5, h - 5, 22, gradient(colors, 'right'), ink()) +
  rect(12, 16, 6, h - 32, 3, '#fff', { opacity: 0.45 });

/** Left boxing glove, with the paw at (0, 0). */
export const boxingGlove = (colors: GradientColors): string =>
  rect(-11, 8, 22, 14, 5, '#FFF6E2', ink(4)) +
  path('M-19 -4C-21 -24 19 -26 20 -6C20 6 14 12 8 12H-10C-16 12 -18 4 -19 -4Z', gradient(colors), ink(4.6)) +
  path('M-19 -6C-26 -4 -24 8 -15 8C-9 8 -8 0 -10 -4', gradient(colors), ink(4)) +
  line('M-6 -14Q2 -17 9 -13', '#fff', 4, { opacity: 0.6 });

/** Stool on which the marshal stands in his corner. His feet are at (0, 0). */
export const cornerStool = (): string =>
  ellipse(0, 62, 106, 14, '#16265C', { opacity: 0.5 }) +
  path('M-62 12H62L72 62H52L48 30H-48L-52 62H-72Z', gradient(['#CF8F5C', '#8F5633']), ink()) +
  rect(-72, 0, 144, 20, 8, gradient(['#FF7A5C', '#C4301F']), ink());

export const cornerBackground = (w: number, h: number): string =>
  rect(0, 0, w, h, 0, gradient(['#4D74C4', '#2A4689'])) + rect(0, 0, w, 5, 0, INK) + rect(0, 5, w, 4, 0, '#A9C6FF');
