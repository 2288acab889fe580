/*
 * Builds SVG markup as strings: a framed night scene, a moon whose lit part follows the night
 * number, a glow for that moon, and a dog with a cake. No function keeps state, and whatever comes
 * later in a concatenation is painted over what came before. The moon and its glow are both
 * centred on 0, 0, so they line up when placed at the same point.
 */
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { dressed, removePart } from './heads';
import { sparkle } from './marks';
import type { GradientColors } from './palette';
import { halos, pine, scatter } from './scenery';
import { sticker } from './stickers';

// This file draws seven nights. Each night a dog feeds the moon one cake, until the moon is full.

const NIGHT_SKY_COLORS: readonly Stop[] = [
  [0, '#152056'],
  [0.55, '#3B3F9A'],
  [1, '#8A6AC8'],
];
const MOON_COLORS: GradientColors = ['#FFF9D2', '#FFD76A'];
/**
 * Pairs run from 150 down to 36 in steps of 6, each with 0.03. The smallest value is below the
 * moon's radius of 46, so a glow behind the moon leaves no gap at its rim.
 */
const GLOW_RINGS = Array.from({ length: 20 }, (_, i) => [150 - 6 * i, 0.03] as const);

// biome-ignore format: as many to a line as fit
const STAR_POSITIONS = [
  [60, 90, 8], [150, 40, 5], [250, 100, 6], [330, 36, 8], [420, 84, 5], [520, 44, 7], [610, 96, 6], [660, 30, 5],
  [90, 330, 6], [360, 320, 7], [600, 330, 6], [210, 380, 5], [480, 390, 6],
] as const;

/** Night sky, clipped to a rounded frame. */
export const night = (width: number, height: number) =>
  clip(
    boxOutline(4, 4, width - 8, height - 8, 30),
    rect(0, 0, width, height, 0, gradient(NIGHT_SKY_COLORS)) +
      STAR_POSITIONS.map(([x, y, size]) => at(x, y, sparkle(size, '#FFFBE0'))).join('') +
      path(
        `M0 560C140 500 300 520 400 548C520 520 620 530 ${width} 556V${height}H0Z`,
        gradient(['#4B4796', '#2A2A66']),
      ) +
      scatter(
        [
          [60, 560, 0.9],
          [620, 560, 1],
          [670, 566, 0.8],
        ],
        () => pine(['#4A5AA8', '#38448C']),
      ) +
      path(`M0 606C180 560 520 560 ${width} 606V${height}H0Z`, gradient(['#5E6AC0', '#343C88'])),
  ) + path(boxOutline(4, 4, width - 8, height - 8, 30), 'none', ink(5));

/**
 * Scales the discs and the lit shape only. The spots and the face use fixed coordinates and must
 * be adjusted by hand if this changes.
 */
const MOON_RADIUS = 46;

/** Moon on the given night, from 1 (thin) to 7 (full). */
export function moon(night: number) {
  const ratio = night / 7;
  // Signed x at which the inner edge of the light crosses the middle. Night 1 gives 46 × 5/7 =
  // 32.9, a sliver on the right; night 4 gives -6.6, just over half; night 7 gives -46, the whole
  // disc.
  const bulge = MOON_RADIUS * (1 - 2 * ratio);
  // The first arc runs down the right rim, the second returns to the top. An arc radius has no
  // sign, so the sweep flag carries it: 0 bends the return to the right, 1 to the left.
  const litOutline = `M0 ${-MOON_RADIUS}A${MOON_RADIUS} ${MOON_RADIUS} 0 0 1 0 ${MOON_RADIUS}A${Math.abs(bulge).toFixed(1)} ${MOON_RADIUS} 0 0 ${bulge > 0 ? 0 : 1} 0 ${-MOON_RADIUS}Z`;
  const face =
    night < 7
      ? line('M10 -8q6 -5 12 0M12 14q7 6 14 -1', INK, 4)
      : line('M-20 -6q8 -7 14 0M10 -6q7 -7 14 0M-10 14q12 12 24 0', INK, 4) +
        circle(-24, 8, 6, '#FF8F6A', { opacity: 0.5 }) +
        circle(28, 8, 6, '#FF8F6A', { opacity: 0.5 });
  // The spots come before the lit shape, so growing light covers them. The ring is drawn again at
  // the end because the light has painted over its inner half.
  return (
    circle(0, 0, MOON_RADIUS, '#2B3274', ink(4.4)) +
    circle(-14, -10, 8, '#39408A') +
    circle(8, 18, 6, '#39408A') +
    path(litOutline, gradient(MOON_COLORS)) +
    face +
    circle(0, 0, MOON_RADIUS, 'none', ink(4.4))
  );
}

export const moonGlow = () => halos(GLOW_RINGS, '#FFF6C0');

/** Dog that holds up a cake on a long fork. Origin: the feet. */
export const moonFeeder = () =>
  ellipse(4, 0, 86, 13, '#14184A', { opacity: 0.5 }) +
  dressed('poodle_sweet', { weapon: removePart }, 'happy') +
  at(
    66,
    -60,
    rect(-4, -190, 8, 220, 4, gradient(['#F0C48A', '#A8683C']), ink(4)) +
      line('M-16 -214V-190H16V-214M0 -216V-188', INK, 11) +
      line('M-16 -214V-190H16V-214M0 -216V-188', '#DCE6F4', 5) +
      at(0, -236, sticker('moon-cake', 70)),
    1,
    14,
  ) +
  circle(62, -50, 13, '#FFF3EE', ink());
