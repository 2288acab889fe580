/*
 * Builds SVG strings for a starry sky, a lantern, a moon cake, a plate, an axe and a blossoming
 * treetop. Each function returns its markup and keeps no state; callers choose colours, sizes or
 * the sign on the cake. The cake's wavy outline is worked out once, when the module loads.
 */
import { at, circle, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { sparkle } from './marks';
import { BRASS, type GradientColors, STEEL } from './palette';
import { glow, pseudoRandom } from './scenery';
import { backdrop, COLORS_TOP } from './tallScene';

// This file contains drawings that all pictures of the moon festival use.

/** Night sky down to y = `height`. `horizonColor` is the colour at the horizon. */
export const moonNight = (height: number, horizonColor: string, stars = 45) => {
  // The middle stop turns y = height / 2 into a fraction of the span from COLORS_TOP to `height`,
  // so that colour stays at half height however far the sky extends upwards.
  const sky: Stop[] = [
    [0, '#0F1650'],
    [(height * 0.5 - COLORS_TOP) / (height - COLORS_TOP), '#3A3F9E'],
    [1, horizonColor],
  ];
  // For random values from 0 to 1, stars lie between COLORS_TOP and 70% of `height`, which is y =
  // 490 for a height of 700. This keeps them off the horizon.
  const starDrawings = Array.from({ length: stars }, (_, i) =>
    at(
      pseudoRandom(i, 3) * 720,
      pseudoRandom(i, 8) * (height * 0.7 - COLORS_TOP) + COLORS_TOP,
      sparkle(3 + pseudoRandom(i, 5) * 6, '#FFF3B8'),
    ),
  );
  return backdrop(height, sky) + starDrawings.join('');
};

/** Lantern. Origin: the point from which it hangs. */
export const lantern = () => {
  // `y` is the upper edge. The rims cover -40 to -28 and 28 to 40, hiding the ends of the body,
  // which reaches from -32 to 32, and the end of the cord.
  const rim = (y: number) => rect(-16, y, 32, 12, 5, gradient(BRASS), ink(4));
  return at(
    0,
    70,
    glow(76, '#FF9A5C', 0.5) +
      line('M0 -70V-34', INK, 5) +
      ellipse(0, 0, 34, 32, gradient(['#FF8A68', '#C4301F']), ink(4.6)) +
      line('M-14 -28Q-22 0 -14 28M14 -28Q22 0 14 28', '#FFD76A', 3.4) +
      rim(-40) +
      rim(28) +
      line('M0 42V64', '#F7A823', 6),
  );
};

const CAKE_OUTLINE = (() => {
  const step = Math.PI / 8;
  // Flattens the circle to 60% and lifts it by 6. Angle 0 at radius 58 gives "58.0 -6.0", exactly
  // where the side wall in moonCake ends, so both must change together.
  const point = (angle: number, radius: number) =>
    `${(Math.cos(angle) * radius).toFixed(1)} ${(Math.sin(angle) * radius * 0.6 - 6).toFixed(1)}`;
  // Sixteen waves of 22.5° each. A quadratic curve only goes halfway towards its control point, so
  // the crests reach a radius of about 62, not 68. The last wave ends at the starting point.
  const waves = Array.from({ length: 16 }, (_, i) => `Q${point((i + 0.5) * step, 68)} ${point((i + 1) * step, 58)}`);
  return `M${point(0, 58)}${waves.join('')}Z`;
})();

/**
 * The second colour is also used flat for the side wall and the ring on top, so the order matters.
 */
export const CRUST: GradientColors = ['#FFE9A0', '#E0913A'];

/** Moon cake on a plate, 126 wide. `sign` is the character on its top. */
export const moonCake = (sign: string, crust: GradientColors = CRUST) =>
  path('M-58 -6V22C-58 42 58 42 58 22V-6Z', crust[1], ink(4.6)) +
  path(CAKE_OUTLINE, gradient(crust), ink(4.6)) +
  ellipse(0, -7, 42, 24, 'none', { stroke: crust[1], 'stroke-width': 5 }) +
  at(0, -7, sign);

export const plate = (width: number, height: number) =>
  ellipse(0, 0, width / 2, height / 2, gradient(['#FFFFFF', '#C9D6EE']), ink(4.6));

/** Upright axe with its blade at the upper left. */
export const axe = (steel: GradientColors = STEEL) =>
  rect(-6, -62, 13, 128, 6, gradient(['#C98A4B', '#7D4325'], 'right'), ink()) +
  path('M-12 -58C-30 -66 -52 -74 -62 -66C-70 -40 -62 -14 -46 -2C-34 -12 -22 -20 -12 -22Z', gradient(steel), ink()) +
  rect(-14, -62, 30, 42, 8, gradient(steel), ink()) +
  line('M-58 -60C-62 -42 -58 -22 -47 -10', '#fff', 5, { opacity: 0.8 });

/**
 * Circle of foliage. goldenTreetop draws all the inked circles before the first filled one, so
 * overlapping circles merge into one crown with an outer contour only.
 */
type Leaf = readonly [x: number, y: number, radius: number];

/** Golden crown of the moon's tree, with blossoms spread over the given area. */
export const goldenTreetop = (
  leaves: readonly Leaf[],
  [x, y, width, height]: readonly [x: number, y: number, width: number, height: number],
  blossoms: number,
) =>
  leaves.map(([lx, ly, r]) => circle(lx, ly, r, INK, ink(11))).join('') +
  leaves.map(([lx, ly, r]) => circle(lx, ly, r, gradient(['#FFE07A', '#E59A2C']))).join('') +
  leaves
    .map(([lx, ly, r]) =>
      line(`M${lx - r * 0.55} ${ly - r * 0.4}q${r * 0.3} ${-r * 0.35} ${r * 0.7} ${-r * 0.24}`, '#FFF9D0', 6, {
        opacity: 0.8,
      }),
    )
    .join('') +
  Array.from({ length: blossoms }, (_, i) => {
    // The distance starts at 0.25 to keep the centre free. `x` and `y` are the middle of the area,
    // and `width` and `height` count to each side: x = 8 with width 180 spans -172 to 188.
    const [angle, distance] = [pseudoRandom(i, 2) * 6.28, 0.25 + pseudoRandom(i, 6) * 0.75];
    return at(x + Math.cos(angle) * distance * width, y + Math.sin(angle) * distance * height, blossom());
  }).join('');

export const blossom = () => circle(0, 0, 6, '#FFFDE8', { stroke: '#D98A1E', 'stroke-width': 2.6 });
