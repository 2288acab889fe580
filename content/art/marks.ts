import { at, circle, clip, ellipse, gradient, group, INK, ink, line, path, rect, stroke } from './core';
import { BRASS, type GradientColors } from './palette';

// This file contains small drawings that are used throughout the game. Each is drawn around (0, 0).

export const paw = (color: string) =>
  ellipse(0, 9, 13, 10.5, color) +
  [
    [-16, -4, 5.6, 7.4, -24],
    [-6, -13, 5.8, 7.8, -8],
    [6, -13, 5.8, 7.8, 8],
    [16, -4, 5.6, 7.4, 24],
  ]
    .map(([x, y, rx, ry, angle]) => at(x, y, ellipse(0, 0, rx, ry, color), 1, angle))
    .join('');

/** Golden paw with an outline. */
export const inkedPaw = (scale: number) => at(0, 2, group(paw(INK), ink(8 / scale)) + paw('#FFC23D'), scale);

/** Left dog ear: pricked, pink inside, with its tip folded outwards. */
export const ear = () =>
  path('M-16 26C-26 -10 -24 -50 -10 -66C16 -58 54 -22 66 12Z', gradient(['#F9B45E', '#E08934']), ink()) +
  path('M2 12C-6 -10 -6 -30 -2 -42C20 -32 42 -8 50 12Z', '#F7A79B') +
  path(
    'M-10 -66C-24 -62 -38 -46 -36 -24C-20 -24 -2 -32 11 -53C4 -59 -3 -64 -10 -66Z',
    gradient(['#C9732F', '#9E4E1E']),
    ink(),
  ) +
  line('M-27 -36C-24 -46 -18 -53 -11 -57', '#fff', 4, { opacity: 0.35 });

/** Curled tail of a shiba. Starts at 0, 0 and runs to the right. */
export const tail = () =>
  path(
    'M-4 -10C16 -18 34 -14 42 -22C50 -32 40 -42 30 -36C26 -48 46 -54 58 -44C72 -32 64 -6 42 2C26 8 10 8 -4 10Z',
    gradient(['#F9B45E', '#E08934']),
    ink(4.4),
  ) + path('M44 -24C52 -32 46 -42 36 -40C44 -48 58 -40 56 -28C54 -20 48 -18 44 -24Z', '#FFF2DC');

/** Both ears, with `width` between their bases. */
export const ears = (width: number, scale: number) =>
  at(-width / 2, 0, ear(), scale) + at(width / 2, 0, ear(), [-scale, scale]);

/**
 * Outline of a star with `count` corners. `lengths` contains the distances of the corners from the centre; they are
 * repeated if there are more corners. `startAngle` is the angle of the first corner in radians.
 */
export function spikedOutline(count: number, lengths: readonly number[], startAngle = 0) {
  const corners = Array.from({ length: count }, (_, i) => {
    const angle = startAngle + (i * 2 * Math.PI) / count;
    const length = lengths[i % lengths.length];
    return `${(Math.cos(angle) * length).toFixed(2)} ${(Math.sin(angle) * length).toFixed(2)}`;
  });
  return `M${corners.join('L')}Z`;
}

const starOutline = (radius: number) => spikedOutline(10, [radius, radius * 0.52], -Math.PI / 2);

export const star = (radius: number, colors: GradientColors = ['#FFF07A', '#FFAE1F'], edge = '#FFD23F') =>
  path(starOutline(radius), INK, stroke(INK, radius * 0.62)) +
  path(starOutline(radius), gradient(colors), stroke(edge, radius * 0.2));

export const emptyStar = (radius: number) => star(radius, ['#8C6A54', '#8C6A54'], '#8C6A54');

/** Sparkle with four points. */
export const sparkle = (radius: number, color = '#FFF6B8') => {
  const innerRadius = radius * 0.24;
  return path(
    `M0 ${-radius}L${innerRadius} ${-innerRadius}L${radius} 0L${innerRadius} ${innerRadius}L0 ${radius}L${-innerRadius} ${innerRadius}L${-radius} 0L${-innerRadius} ${-innerRadius}Z`,
    color,
  );
};

export const crown = () =>
  path('M-58 18L-70 -40L-34 -14L0 -62L34 -14L70 -40L58 18Q0 2 -58 18Z', gradient(['#FFF3A0', '#F7A823']), ink(6)) +
  circle(0, -12, 10, '#E5482D', ink(4)) +
  [-34, 34].map((x) => circle(x, 0, 6, '#3CBBAE', ink(3.4))).join('') +
  [
    [-70, -44, 8],
    [70, -44, 8],
    [0, -66, 9],
  ]
    .map(([x, y, r]) => circle(x, y, r, '#FFE88A', ink(4)))
    .join('');

export const redDot = (radius: number) =>
  circle(0, 0, radius, '#fff', ink(2.5)) +
  circle(0, 0, radius - 3, gradient(['#FF6A55', '#E21F2B'])) +
  ellipse(-radius * 0.22, -radius * 0.34, radius * 0.3, radius * 0.2, '#fff', { opacity: 0.85 });

export const plus = (halfSize: number, color = '#fff', width = halfSize * 0.72) =>
  line(`M${-halfSize} 0H${halfSize}M0 ${-halfSize}V${halfSize}`, color, width);

export const cross = (halfSize: number, color: string, width: number) =>
  line(
    `M${-halfSize} ${-halfSize}L${halfSize} ${halfSize}M${halfSize} ${-halfSize}L${-halfSize} ${halfSize}`,
    color,
    width,
  );

export const tick = (size: number, color: string, width = size * 0.22) =>
  line(`M${-size * 0.42} 0L${-size * 0.1} ${size * 0.34}L${size * 0.46} ${-size * 0.34}`, color, width);

const RAINBOW: readonly GradientColors[] = [
  ['#FF9BE0', '#D95CC0'],
  ['#C79BFF', '#8A5BE0'],
  ['#9FF3FF', '#35B6EE'],
];

/**
 * Three crystals, each in two colours. The parameter contains the colours of the left, the right and the tall middle
 * crystal, in this order.
 */
export const crystals = (scale = 1, [left, right, middle] = RAINBOW) => {
  const prism = (x: number, y: number, w: number, h: number, angle: number, [light, dark]: GradientColors) => {
    const shoulder = -h + w * 1.1;
    const body =
      path(`M0 ${-h}L${w} ${shoulder}V0L0 ${w * 0.5}L${-w} 0V${shoulder}Z`, light, ink(4)) +
      path(`M0 ${-h}L${w} ${shoulder}V0L0 ${w * 0.5}Z`, dark) +
      line(`M${-w * 0.5} ${-h + w * 1.5}V${-h * 0.35}`, '#fff', 3, { opacity: 0.75 });
    return at(x, y, body, 1, angle);
  };
  const body = prism(-15, 24, 9, 34, -24, left) + prism(16, 24, 9, 36, 22, right) + prism(0, 25, 12, 58, 0, middle);
  return at(0, 0, body, scale);
};

/** Closed letter with a paw on its seal. */
export const letter = () =>
  rect(-32, -23, 64, 48, 7, gradient(['#FFFFFF', '#FFE9BF']), ink(4.2)) +
  line('M-30 -18L0 8L30 -18', INK, 4.2) +
  line('M-28 21L-9 3M28 21L9 3', '#DDB577', 3.4) +
  circle(0, 5, 12.5, gradient(['#FF7A5C', '#C4301F']), ink(3.4)) +
  at(0, 5, paw('#FFE7A0'), 0.42);

/** Open letter. */
export const openLetter = () =>
  path('M-30 -8L0 -32L30 -8V24H-30Z', '#C9B896', ink(4)) +
  rect(-22, -26, 44, 36, 4, '#FFFDF4', ink(3.4)) +
  line('M-13 -15H13M-13 -6H13', '#C9B896', 4) +
  path('M-30 -8L0 14L30 -8V24a4 4 0 0 1 -4 4H-26a4 4 0 0 1 -4 -4Z', '#E9DBBC', ink(4));

/** Red banner on a pole. Origin: lower end of the pole. */
export const banner = () =>
  rect(-5, -330, 10, 330, 5, gradient(['#C07A45', '#7D4325']), ink(4.5)) +
  path('M-40 -312H40V-214L20 -226L0 -208L-20 -226L-40 -214Z', gradient(['#F2583C', '#B92B1E']), ink()) +
  line('M-33 -305H33V-228L20 -236L0 -219L-20 -236L-33 -228Z', '#FFD76A', 3) +
  at(0, -264, paw('#FFE08A'), 1.05) +
  rect(-48, -322, 96, 13, 6.5, gradient(BRASS), ink(4)) +
  circle(0, -336, 10, gradient(BRASS), ink(4));

/** Slightly arched ribbon with forked ends. `width` doesn't include the ends. */
export const ribbon = (width: number, height: number, colors: GradientColors, dark: string) => {
  const [x, y] = [width / 2, height / 2];
  const end = (side: number) =>
    path(
      `M${side * (x - 12)} ${14 - y}H${side * (x + 44)}L${side * (x + 26)} ${y}L${side * (x + 44)} ${y + 14}H${side * (x - 30)}Z`,
      dark,
      ink(),
    );
  return (
    end(-1) +
    end(1) +
    path(`M${-x} ${-y}Q0 ${-y - 16} ${x} ${-y}V${y}Q0 ${y - 16} ${-x} ${y}Z`, gradient(colors), ink()) +
    line(`M${14 - x} ${8 - y}Q0 ${-y - 7} ${x - 14} ${8 - y}`, '#fff', 4, { opacity: 0.45 })
  );
};

/** Flash of a hit: a star with uneven points. */
export const hitFlash = (radius: number) =>
  path(spikedOutline(16, [radius * 1.1, radius * 0.5, radius * 0.85, radius * 0.5]), '#FFF6B0', stroke('#FFB52E', 5));

export const slashMark = () =>
  path('M-70 20C-40 -50 40 -60 78 -8C40 -34 -20 -28 -70 20Z', '#FFF8D0', stroke('#FFB52E', 4));

/** Slanted streaks of light, clipped to an outline. */
export const lightStreaks = (
  outline: string,
  streaks: readonly (readonly number[])[],
  color: string,
  opacity: number,
) => clip(outline, streaks.map(([x, y, w, h]) => path(`M${x} ${y}h${w}l-8 ${h}h${-w}Z`, color, { opacity })).join(''));

/** Red dog bowl with its rim at y = 0. Draw the contents first, so that the bowl covers their lower part. */
export const bowl = () =>
  path('M-78 0H78L92 44C94 54 -94 54 -92 44Z', gradient(['#F2583C', '#B92B1E']), ink()) +
  rect(-82, -8, 164, 18, 9, gradient(['#FF9C7D', '#E8492F']), ink(4.5)) +
  rect(-70, -4, 120, 4, 2, '#fff', { opacity: 0.5 });

const FLAME_OUTLINE =
  'M-20 0C-32 -22 -14 -38 -18 -66C-2 -52 2 -38 4 -28C11 -36 13 -48 9 -62C27 -44 34 -16 20 0C10 13 -10 13 -20 0Z';

/** Flame that burns upwards from 0, 0. */
export const flame = () =>
  path(FLAME_OUTLINE, '#E8432B') +
  at(0, 1, path(FLAME_OUTLINE, '#FF9A2A'), 0.7) +
  at(0, 2, path(FLAME_OUTLINE, '#FFE98A'), 0.42);
