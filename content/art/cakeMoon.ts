import { at, attributes, circle, ellipse, gradient, group, INK, ink, line, path, rect, stroke } from './core';
import { dressed, withoutParts } from './heads';
import { paw } from './marks';
import { CRUST, moonNight } from './moonNight';
import { castle, glow } from './scenery';
import { boneOutline } from './wardrobe';

// This file draws the player's leader, a marshal, who eats the moon. The moon is a cake. The scene uses screen
// coordinates and is 720 wide.

export const sky = (height: number) =>
  moonNight(height, '#B87FC0') +
  at(318, 440, glow(330, '#FFE08A', 0.62, 40)) +
  at(96, 700, castle(['#6A62B4', '#4A4596'], ['#9A5C92', '#74447C']), 0.6) +
  path(`M0 690C160 650 560 650 720 690V${height}H0Z`, gradient(['#4A4596', '#2E2C72']));

const MOON_RADIUS = 208;
/** Number of bites until the moon is gone. */
export const BITE_COUNT = 7;

const CAKE_OUTLINE = (() => {
  const step = Math.PI / 12;
  const point = (angle: number, radius: number) =>
    `${(Math.cos(angle) * radius).toFixed(1)} ${(Math.sin(angle) * radius).toFixed(1)}`;
  const waves = Array.from(
    { length: 24 },
    (_, i) => `Q${point((i + 0.5) * step, MOON_RADIUS + 24)} ${point((i + 1) * step, MOON_RADIUS - 8)}`,
  );
  return `M${point(0, MOON_RADIUS - 8)}${waves.join('')}Z`;
})();

/** Outline of the bite marks. Everything to the right of them has been eaten. */
function biteMarks(bites: number): string {
  const teeth = [-200, -118, -36, 46, 128, 210, 292].map(
    (y, i) => `A48 48 0 0 0 ${222 - bites * 52 + (i % 2 ? 12 : 0) + Math.abs(y + 4) * 0.1} ${y}`,
  );
  return `M${230 - bites * 52} -282${teeth.join('')}`;
}

/**
 * Cuts the eaten part of the moon off a drawing. `cutOffset` moves the cut to the right, so that a layer behind the
 * others stays visible at the edge.
 */
function withoutEatenPart(drawing: string, bites: number, cutOffset = 0): string {
  const id = `left${bites}_${cutOffset}`;
  const marks = biteMarks(bites);
  const mask = `<mask${attributes({ id })}>${
    rect(-300, -300, 700, 600, 0, '#fff') + path(`${marks}H700V-282Z`, '#000') + line(marks, '#fff', 2 * cutOffset)
  }</mask>`;
  return mask + group(drawing, { mask: `url(#${id})` });
}

const bones = Array.from({ length: 12 }, (_, i) => {
  const angle = (i * Math.PI) / 6;
  const bone =
    path(boneOutline(48, 14), '#D98A36') + at(-1, -2, path(boneOutline(48, 14), 'none', stroke('#FFF3BE', 2.6)));
  return at(Math.cos(angle) * 138, Math.sin(angle) * 138, bone, 1, i * 30 + 90);
}).join('');

const uneatenMoon =
  path(CAKE_OUTLINE, gradient(['#FFE9A0', '#F0A23E']), ink(6)) +
  circle(0, 0, MOON_RADIUS - 34, 'none', { stroke: '#C9752A', 'stroke-width': 9, opacity: 0.75 }) +
  circle(0, 0, MOON_RADIUS - 37, 'none', { stroke: '#FFF6C8', 'stroke-width': 4, opacity: 0.9 }) +
  bones +
  at(-34, 12, paw('#C9752A'), 4.3) +
  at(-40, 3, paw('#FFDF8C'), 4.3) +
  at(-112, -112, ellipse(0, 0, 44, 12, '#fff', { opacity: 0.7 }), 1, -44);

/** Moon cake after the given number of bites, with the filling visible along the bite marks. Origin: the centre. */
export const cakeMoon = (bites: number) =>
  bites === 0
    ? uneatenMoon
    : withoutEatenPart(path(CAKE_OUTLINE, INK, ink(6)), bites, 30) +
      withoutEatenPart(path(CAKE_OUTLINE, '#A5482A', ink(6)), bites, 24) +
      withoutEatenPart(path(CAKE_OUTLINE, '#D9743C', ink(6)), bites, 12) +
      withoutEatenPart(path(CAKE_OUTLINE, '#A5482A', ink(6)), bites, 6) +
      withoutEatenPart(uneatenMoon, bites);

const CLOUD_PUFFS = [
  [-70, 0, 34],
  [-28, -22, 42],
  [26, -26, 46],
  [72, -2, 34],
  [0, 8, 46],
] as const;

/** Cloud on which the marshal sits. */
export const cloudSeat = () =>
  CLOUD_PUFFS.map(([x, y, r]) => circle(x, y, r, INK, ink(10))).join('') +
  CLOUD_PUFFS.map(([x, y, r]) => circle(x, y, r, gradient(['#FFFFFF', '#C9B8EE']))).join('') +
  ellipse(0, 18, 84, 20, '#C9B8EE') +
  line('M-84 6a17 17 0 1 1 24 14M18 -8a24 24 0 1 1 32 18', '#fff', 5, { opacity: 0.8 });

const cakeSlice = () =>
  path('M-40 -26Q-46 -8 -34 0Q-40 14 -24 20L34 10Q22 0 32 -10Q16 -16 24 -30Z', '#A5482A', ink()) +
  path('M-40 -26Q-46 -8 -34 0Q-40 14 -24 20L-10 18C-18 4 -20 -14 -14 -28Z', gradient(CRUST), ink(4));

/** Marshal looking to the left, with a slice of cake in his paw. Origin: the feet. */
export const eatingMarshal = (mouth: 'shout' | 'oh') =>
  at(
    0,
    0,
    dressed('summoner_marshal', withoutParts('weapon', 'pennants', 'pawFar'), 'happy', mouth) +
      ellipse(-34, -112, 17, 12, '#FF7F6B', { opacity: 0.5 }) +
      ellipse(56, -112, 15, 12, '#FF7F6B', { opacity: 0.5 }) +
      at(86, -82, cakeSlice(), 1, -20) +
      circle(68, -60, 14, '#FFF0CB', ink()),
    [-1.12, 1.12],
    4,
  );

export const crumb = () => path('M-9 0L0 -9L11 -3L6 6Z', '#F0A23E', ink(3));
