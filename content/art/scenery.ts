/*
 * Composes landscape parts and light effects from overlapping shapes and returns them as markup
 * strings, which callers move into place with `at` or `scatter`. Spots are drawn in the order
 * given, so a later one covers an earlier one. `glow` passes `halos` a stack of equally faint
 * circles, whose light adds up towards the centre, while `rays` gives each wedge a gradient of its
 * own. Nothing here keeps state, and even `pseudoRandom` depends on its arguments alone.
 */
import { at, circle, ellipse, gradient, gradientBetween, path, rect, type Stop } from './core';
import type { GradientColors } from './palette';

// This file draws parts of landscapes. They have no ink outline, so that characters and buttons stand out. Each part
// stands on (0, 0).

export type ScenerySpot = readonly [x: number, y: number, scale: number];

/** Draws an object at several spots. `drawObject` gets the index of the spot. */
export const scatter = (spots: readonly ScenerySpot[], drawObject: (i: number) => string) =>
  spots.map(([x, y, scale], i) => at(x, y, drawObject(i), scale)).join('');

/**
 * Unlike a tree, the cloud doesn't stand on (0, 0) but surrounds it, from y = -54 to 22. The
 * bluish ellipse comes last, as it shades the lower edge.
 */
export const cloud = () =>
  ellipse(0, 0, 60, 22, '#fff') +
  circle(-24, -14, 22, '#fff') +
  circle(10, -24, 30, '#fff') +
  circle(38, -8, 18, '#fff') +
  ellipse(0, 10, 54, 10, '#D5EEFA');

export const tree = ([light, dark]: GradientColors = ['#4FAF55', '#2F8A4B']) =>
  rect(-7, -34, 14, 36, 5, '#8B5A3C') +
  circle(-20, -52, 26, dark) +
  circle(20, -50, 25, dark) +
  circle(0, -74, 31, gradient([light, dark])) +
  circle(-14, -58, 20, light) +
  ellipse(-10, -86, 12, 7, '#fff', { opacity: 0.22 });

/**
 * The light shape is the whole crown, and the dark one then covers its right side. The crown ends
 * at y = -12, so it hides the top of the trunk.
 */
export const pine = ([light, dark]: GradientColors = ['#6FBE95', '#58A987']) =>
  rect(-5, -16, 10, 18, 3, '#7C5540') +
  path('M0 -112L34 -58H20L42 -12H-42L-20 -58H-34Z', light) +
  path('M0 -112L34 -58H20L42 -12H6Z', dark);

/**
 * The arms are open paths with a thick stroke. They need the fill 'none', because a fill would
 * also colour the inside of the bend.
 */
export const cactus = ([light, dark]: GradientColors = ['#7FB56A', '#4F8A56']) =>
  rect(-9, -86, 18, 88, 9, gradient([light, dark])) +
  path('M-9 -34H-24a8 8 0 0 1 -8 -8V-62', 'none', { stroke: light, 'stroke-width': 13, 'stroke-linecap': 'round' }) +
  path('M9 -24H22a8 8 0 0 0 8 -8V-48', 'none', { stroke: dark, 'stroke-width': 13, 'stroke-linecap': 'round' }) +
  rect(-4, -78, 4, 66, 2, '#fff', { opacity: 0.25 });

export const grassTuft = (color = '#57A53F') =>
  path(
    'M-16 2C-16 -8 -20 -14 -24 -18C-14 -16 -9 -9 -7 -3C-7 -14 -4 -22 1 -28C3 -20 4 -10 4 -3C7 -10 12 -15 20 -17C15 -11 13 -4 13 2Z',
    color,
  );

/**
 * Here (0, 0) is the centre of the blossom, around which the petals turn in steps of 72 degrees.
 * There is no stem.
 */
export const flower = (color: string) =>
  [0, 72, 144, 216, 288].map((angle) => at(0, 0, ellipse(0, -6, 4, 6, color), 1, angle)).join('') +
  circle(0, 0, 3.4, '#FFE27A');

export const stone = ([light, dark]: GradientColors = ['#D9DCD0', '#A3AB9D']) =>
  path('M-24 4C-28 -10 -14 -20 0 -20C16 -20 28 -8 24 4Z', gradient([light, dark])) +
  ellipse(-6, -12, 8, 3.5, '#fff', { opacity: 0.5 });

export function castle(walls: GradientColors = ['#F5E7F0', '#C9C3E4'], roofs: GradientColors = ['#F0765C', '#C84C4A']) {
  const tower = (x: number, width: number, height: number, roof: number) =>
    rect(x - width / 2, -height, width, height, 2, gradient(walls)) +
    path(`M${x - width / 2 - 6} ${-height}L${x} ${-height - roof}L${x + width / 2 + 6} ${-height}Z`, gradient(roofs)) +
    rect(x - 4, 14 - height, 8, 14, 4, '#8E86BE');
  // The order creates depth: the wall covers the inner sides of the two outer towers, and the
  // middle towers stand in front of the wall. The flags have fixed coordinates that match the roof
  // tips, at 140 + 52 = 192 and 112 + 44 = 156. Anyone who changes the height or roof of a middle
  // tower must move its flag too.
  return (
    tower(-58, 28, 74, 34) +
    tower(60, 28, 82, 36) +
    rect(-56, -56, 114, 56, 2, gradient(walls)) +
    tower(-22, 32, 112, 44) +
    tower(24, 34, 140, 52) +
    path('M-12 0V-22a13 13 0 0 1 26 0V0Z', '#8E86BE') +
    path('M24 -192V-222L52 -212L24 -202ZM-22 -156V-180L2 -172L-22 -164Z', '#FFCF45')
  );
}

export const tent = (cloth: GradientColors = ['#F7E7C4', '#D9B98A'], stripe = '#E5644A') =>
  path('M0 -92L70 0H-70Z', gradient(cloth)) +
  path('M0 -92L22 0H-18Z', '#9A6A4A', { opacity: 0.55 }) +
  path('M0 -92L-70 0H-52L-4 -72ZM0 -92L70 0H52L4 -72Z', stripe) +
  rect(-2.5, -118, 5, 30, 2, '#A0714E') +
  path('M2 -118L30 -108L2 -98Z', '#FFCF45');

/**
 * Posts are 14 pixels wide and start every 34 pixels. With 3 posts, the last ends at x = 82 and
 * the rails run from -6 to 98, so they stick out further on the right.
 */
export const fence = (posts: number) =>
  rect(-6, -26, posts * 34 + 2, 7, 3, '#C99560') +
  rect(-6, -12, posts * 34 + 2, 7, 3, '#B98450') +
  Array.from({ length: posts }, (_, i) =>
    path(`M${i * 34} 2V-32L${i * 34 + 7} -40L${i * 34 + 14} -32V2Z`, gradient(['#E3B27C', '#B98450'])),
  ).join('');

/** Concentric circles of light around (0, 0), fainter towards the outside. */
export const halos = (rings: readonly (readonly [radius: number, opacity: number])[], color = '#FFF8D6') =>
  rings.map(([radius, opacity]) => circle(0, 0, radius, color, { opacity })).join('');

/** Light that fades outwards from (0, 0). */
export const glow = (radius: number, color: string, opacity = 0.6, rings = 14) =>
  halos(
    Array.from({ length: rings }, (_, i) => [radius * (1 - i / rings), opacity / rings] as const),
    color,
  );

/** Pseudo-random number from 0 to 1, always the same for the same arguments. */
export function pseudoRandom(i: number, seed: number): number {
  // The large factor makes the decimals differ strongly even between neighbouring values of `i`.
  const value = Math.sin(i * 127.1 + seed * 311.7) * 43758.5453;
  // `Math.floor` also brings negative values into the range: -3.25 becomes 0.75, whereas `% 1`
  // would give -0.25.
  return value - Math.floor(value);
}

/** Wedges of light around (0, 0). Each fades towards its end. */
export const rays = (radius: number, count: number, color: string, opacity: number) =>
  Array.from({ length: count }, (_, i) => {
    // Each wedge fills half of its share of the circle, and the other half stays empty. With a
    // `count` of 14, a wedge of about 12.9 degrees starts every 25.7 degrees.
    const start = (i / count) * Math.PI * 2;
    const point = (angle: number) =>
      [Math.cos(angle) * radius, Math.sin(angle) * radius].map((n) => Number(n.toFixed(1)));
    // This point lies on the middle line of the wedge, so that the light fades evenly along both
    // of its sides.
    const [x, y] = point(start + Math.PI / count / 2);
    const fade: Stop[] = [
      [0, color, opacity],
      [0.45, color, opacity * 0.7],
      [1, color, 0],
    ];
    const fill = gradientBetween(0, 0, x, y, fade);
    return path(`M0 0L${point(start).join(' ')}L${point(start + Math.PI / count).join(' ')}Z`, fill);
  }).join('');
