import { at, circle, ellipse, gradient, INK, ink, line, path, rect, type Stop, stroke } from './core';
import { paw, sparkle, spikedOutline } from './marks';
import { BRASS, type GradientColors } from './palette';
import * as scenery from './scenery';

// This file draws the marshal's dream: he sleepwalks from star to star towards a moon that is a bone. His dogs sleep
// below.

const NIGHT_SKY_COLORS: readonly Stop[] = [
  [0, '#171B5C'],
  [0.45, '#33379A'],
  [0.8, '#6B55BE'],
  [1, '#A877C8'],
];

/** Small stars. Their positions are calculated, so that every build gives the same picture. */
const SMALL_STARS = Array.from({ length: 70 }, (_, i) => {
  const [x, y] = [(i * 0.618) % 1, (i * 0.382 * 1.7 + 0.13 * (i % 7)) % 1];
  return [16 + x * 604, 16 + y * 800, 1.2 + (i % 4) * 0.7] as const;
});

/** Sky that stays in place while the path scrolls. */
export function nightSky(width: number, height: number) {
  return (
    rect(0, 0, width, height, 0, gradient(NIGHT_SKY_COLORS)) +
    path(`M0 ${height * 0.2}C160 90 300 400 ${width} 250V420C420 560 220 260 0 ${height * 0.52}Z`, '#8F8BFF', {
      opacity: 0.12,
    }) +
    SMALL_STARS.map(([x, y, r]) => circle(x, y, r, '#FFF6DC', { opacity: 0.35 + r * 0.1 })).join('') +
    at(70, 190, sparkle(12)) +
    at(560, 330, sparkle(9)) +
    at(110, 600, sparkle(9)) +
    rect(0, height - 4, width, 4, 0, INK)
  );
}

const sleepingDog = (light: string, dark: string) =>
  path('M-44 0C-50 -26 -24 -44 6 -42C34 -40 50 -22 46 0Z', gradient([light, dark])) +
  path('M42 -8C58 -10 64 -24 56 -34C50 -30 50 -20 38 -18Z', dark) +
  ellipse(-34, -14, 25, 19, light) +
  path('M-50 -28C-60 -22 -62 -4 -52 0C-46 -6 -44 -18 -42 -28Z', dark) +
  ellipse(-38, -6, 11, 7, '#FFF3E0') +
  ellipse(-42, -10, 4, 3, '#3D2A4E') +
  line('M-36 -18q5 4 10 0', '#3D2A4E', 3);

/** Hill where the path begins. The dogs sleep on it around a fire. */
export const sleepingHill = () =>
  path('M0 92C150 26 300 18 440 44C530 60 590 72 636 64V240H0Z', gradient(['#4C4FA8', '#2C2F78'])) +
  path('M0 140C180 76 420 96 636 122V240H0Z', gradient(['#3C6F8E', '#234A6E'])) +
  at(84, 96, scenery.tent(['#C8C3EC', '#8F88CE'], '#D2607E'), 0.8) +
  at(580, 108, scenery.pine(['#3F6FA0', '#2F5788']), 0.9) +
  at(192, 138, sleepingDog('#D9A873', '#A9744E')) +
  at(292, 160, sleepingDog('#AEB7DE', '#7C86BA'), 0.94) +
  at(522, 156, sleepingDog('#E7C48A', '#B98F58'), [-1, 1]) +
  line('M196 76h14l-14 16h14M220 48h20l-20 22h20', '#CFD6FF', 4.4, { 'stroke-linejoin': 'miter' });

const BONE_OUTLINE =
  'M-70 -22C-92 -62 -140 -50 -134 -12C-164 6 -146 50 -110 44C-92 42 -84 30 -74 24C-30 8 30 8 74 24C84 30 92 42 110 44C146 50 164 6 134 -12C140 -50 92 -62 70 -22C30 -8 -30 -8 -70 -22Z';

/** The goal of the path: a moon with the shape of a bone. */
export const boneMoon = () =>
  scenery.halos(
    [
      [190, 0.08],
      [150, 0.1],
      [112, 0.14],
    ],
    '#FFF3B8',
  ) +
  at(
    0,
    0,
    path(BONE_OUTLINE, gradient(['#FFFBE0', '#FFD978']), ink()) +
      ellipse(-104, -10, 12, 9, '#EDBE62', { opacity: 0.6 }) +
      ellipse(112, 16, 14, 10, '#EDBE62', { opacity: 0.6 }) +
      ellipse(22, 4, 8, 5, '#EDBE62', { opacity: 0.6 }) +
      line('M-116 -32C-108 -42 -94 -42 -86 -32', '#fff', 6),
    1,
    -18,
  );

/** A left and a right paw print. Many copies of this pair form the path. */
export const pawPrints = () => at(13, 12, paw('#fff'), 0.46, 90) + at(39, 26, paw('#fff'), 0.46, 90);

const STAR_OUTLINE = spikedOutline(10, [44, 30], -Math.PI / 2);

const glowingShape = (outline: string, colors: GradientColors, edge: string) =>
  path(outline, INK, stroke(INK, 24)) +
  path(outline, gradient(colors), stroke(edge, 14)) +
  path(outline, gradient(colors));

/** Star on the path. It is dark until the marshal has reached it. */
export const starPoint = (isLit: boolean) =>
  isLit
    ? glowingShape(STAR_OUTLINE, ['#FFF1A0', '#FFB42E'], '#FFCF4A')
    : glowingShape(STAR_OUTLINE, ['#7F88D2', '#525AA6'], '#6770BC');

/** Point on the path that teaches a skill: a full moon. */
export function moonPoint(isLit: boolean) {
  const colors: GradientColors = isLit ? ['#E6B8FF', '#9A4FE0'] : ['#7F88D2', '#525AA6'];
  const [rim, dots]: [string, string] = isLit ? [gradient(BRASS), '#FFF6C4'] : ['#8A93DA', '#A9B1EC'];
  const studs = Array.from({ length: 12 }, (_, i) => {
    const angle = (i * Math.PI) / 6;
    return circle(Math.cos(angle) * 49, Math.sin(angle) * 49, 3, dots);
  });
  return circle(0, 0, 56, rim, ink(4.5)) + studs.join('') + circle(0, 0, 42, gradient(colors), ink(3.4));
}

/** Ring around the next star. */
export const nextStarRing = () =>
  circle(0, 0, 68, '#FFF6DC', { opacity: 0.08 }) +
  circle(0, 0, 68, 'none', { ...stroke('#FFF3A0', 5), 'stroke-dasharray': '2 15.8' });
