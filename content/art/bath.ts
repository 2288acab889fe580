import { breedShape } from '../characters/draw/breeds';
import { eyeDrawings, mouthDrawings } from '../characters/draw/face';
import { EAR_DRAWINGS, headWithoutFace } from '../characters/draw/head';
import type { Breed } from '../characters/looks';
import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { crystals, paw } from './marks';
import { BRASS } from './palette';
import { sticker } from './stickers';

// This file draws dogs that bathe in a tub of dog food. Parts that don't move use screen coordinates. Moving parts turn
// around 0, 0.

const FUR = '#F4A24A';

/** Row of dog food from x = `from` to x = `to`. The row curves down towards the sides. */
function kibbleRow(y: number, from: number, to: number) {
  const step = 33;
  return Array.from({ length: Math.round((to - from) / step) + 1 }, (_, i) => {
    const x = from + i * step;
    const slope = ((x - 360) / 340) ** 2 * 46;
    const top = y + slope + ((i * 7 + y) % 5) * 3;
    return pellet(x, top);
  }).join('');
}

export const pellet = (x: number, y: number) =>
  circle(x, y, 19, gradient(['#E5A763', '#A9652F']), ink(3.6)) +
  ellipse(x - 5, y - 7, 6, 3.6, '#fff', { opacity: 0.45 });

export const farFood = () => kibbleRow(446, 236, 484) + kibbleRow(470, 130, 590);
export const middleFood = () => kibbleRow(494, 60, 660);
/** Nearest row of food, with crystals, meat and a coin in it. */
export const nearFood = () =>
  kibbleRow(522, 59, 661) +
  at(198, 500, crystals(1.1)) +
  at(484, 520, sticker('meat-on-bone', 70), 1, -12) +
  at(312, 532, sticker('coin', 44));

export const bone = () => sticker('bone', 84);

export function dogHead(breed: Breed, expression: 'happy' | 'closed' | 'hurt') {
  const shape = breedShape(breed);
  const ear = EAR_DRAWINGS[shape.ears](shape);
  return (
    at(4, 0, ear, [-0.9, 1]) +
    ear +
    headWithoutFace(shape) +
    mouthDrawings(shape).rest +
    eyeDrawings(shape, 'calm')[expression]
  );
}

/** Head of the dog in the middle. Origin: the neck. */
export const captainHead = () => at(0, -126, dogHead('shiba', 'happy'), 1.5);
/** Sleeping bulldog with a tangerine on its head. */
export const sleepingDog = () =>
  at(0, -57, dogHead('bulldog', 'closed') + at(6, -74, sticker('tangerine', 50, 3)), 1.14);

const CHEST_OUTLINE = 'M258 570C256 500 280 456 312 424H408C440 456 464 500 462 570Z';

export const captainBody = () =>
  path(CHEST_OUTLINE, FUR, ink(7)) +
  clip(
    CHEST_OUTLINE,
    ellipse(366, 512, 56, 60, '#FFF2DC') + path('M240 440H300C280 480 276 530 280 580H240Z', INK, { opacity: 0.1 }),
  ) +
  path(CHEST_OUTLINE, 'none', ink(7));

export const captainCollar = () =>
  path('M300 446C330 472 390 472 420 446L428 464C396 494 324 494 292 464Z', '#E5482D', ink(6.5)) +
  circle(364, 488, 13, gradient(BRASS), ink(5));

export const roundPaw = (radius: number, fur = '#FFF2DC') =>
  circle(0, 0, radius, fur, ink(radius * 0.3)) +
  line(
    `M${-radius * 0.3} ${radius * 0.12}V${radius * 0.6}M${radius * 0.26} ${radius * 0.12}V${radius * 0.6}`,
    INK,
    radius * 0.2,
  );

/**
 * Arm with a paw at x, y. `armPath` is the path of the arm. The fur begins at `root`, a point inside the body, so that
 * no outline separates the arm from the body.
 */
const arm = (root: string, armPath: string, x: number, y: number) =>
  line(`M${armPath}`, INK, 49) + line(`M${root}L${armPath}`, FUR, 35) + at(x, y, roundPaw(23));

/** Arm that raises a drumstick as a toast. Pivot: the shoulder. */
export const toastingArm = () =>
  at(
    -432,
    -482,
    at(506, 278, sticker('poultry-leg', 124, 6), 1, -122) + arm('412 486', '432 482C470 472 490 434 492 376', 492, 350),
  );

/** Paws that hang over the rim of the bowl. */
export const pawsOnRim = () =>
  arm('306 490', '290 488C270 494 254 510 248 528', 244, 550) +
  [552, 662].map((x) => at(x, 546, roundPaw(18, '#FBEBD6'))).join('');

const BOOT_OUTLINE = 'M-18 2H18V-20C34 -22 36 -44 18 -46H-8C-20 -46 -20 -32 -18 -20Z';
export const boot = () => path(BOOT_OUTLINE, '#7A4228', ink()) + line('M-15 -6H15', '#B8713F', 5);

const barePaw = () =>
  path('M-20 4C-29 -18 -19 -42 0 -42C19 -42 29 -18 20 4C12 12 -12 12 -20 4Z', '#FFF6E8', ink()) +
  at(0, -18, paw('#F58F86'), 0.82);

/** Leg of the dog that dived in head first. Pivot: the hip. */
export const diverLeg = (hasBoot: boolean) =>
  path('M-20 44C-24 16 -19 -8 -16 -30H16C19 -8 24 16 20 44Z', '#F0954A', ink()) +
  at(0, -34, hasBoot ? boot() : barePaw());

const DIVER_BACK_OUTLINE = 'M-58 78C-66 36 -66 -6 -44 -22C-22 -32 22 -32 44 -22C66 -6 66 36 58 78Z';

export const diverBack = () =>
  path(DIVER_BACK_OUTLINE, '#F0954A', ink()) +
  clip(
    DIVER_BACK_OUTLINE,
    ellipse(2, 6, 36, 50, '#FFF6E8') +
      path('M-80 -40H-44C-56 0 -54 50 -46 90H-80Z', INK, { opacity: 0.1 }) +
      rect(-80, 34, 160, 60, 0, gradient(['#5DB552', '#37803A'])) +
      path('M-10 34H16L20 90H-14Z', '#FFF6E8') +
      rect(-80, 30, 160, 15, 0, '#5B3120'),
  ) +
  path(DIVER_BACK_OUTLINE, 'none', ink()) +
  rect(-8, 27, 22, 21, 5, gradient(BRASS), ink(3.8));

/** Motion lines around the kicking legs. Origin: middle of the diver's back. */
export const kickLines = () => line('M-82 -116Q-92 -100 -88 -82M80 -126Q92 -112 90 -94', '#fff', 6, { opacity: 0.8 });

export const diverTail = () => circle(0, 0, 14, '#F0954A', ink());
