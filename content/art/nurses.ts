import { at, circle, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { dressed, removePart } from './heads';
import { paw } from './marks';
import { STEEL } from './palette';
import { sticker } from './stickers';

// This file draws dogs that feed the relics, and a dog that wants to be fed, too. Origin: the feet.

const roundPaw = (color: string) => circle(0, 0, 12, color, ink()) + line('M1 4v6M6 2l1 6', INK, 2.4);

/** Apron for a dog. Origin: the dog's feet. */
export const apron = () =>
  path(
    'M-16 -84L20 -84L24 -58C40 -52 42 -30 40 -12C20 -4 -14 -4 -34 -12C-36 -30 -32 -52 -19 -58Z',
    gradient(['#FFFFFF', '#FFE9D0']),
    ink(4),
  ) + at(4, -36, paw('#F28B82'), 0.62);

const NURSE_PAW = '#FBEBD6';

/** Dog that feeds a relic which no hero wears. Origin: the feet. */
export const nurse = () =>
  dressed('bulldog_wall', {
    torso: (drawing) => drawing + apron(),
    weapon: removePart,
    shield: removePart,
    armFar: removePart,
    pawFar: removePart,
    pawNear: () => at(-2, -16, sticker('baby-bottle', 58), 1, -14) + roundPaw(NURSE_PAW),
  });

/** Bowl of the spoon. Origin: middle of the rim. */
const spoonBowl = () =>
  path('M-34 0C-34 20 -18 31 0 31C18 31 34 20 34 0Z', gradient(STEEL), ink(4.6)) +
  ellipse(0, 0, 34, 8.5, gradient(['#8FA2C2', '#DCE6F4']), ink(4)) +
  line('M-24 13C-20 20 -13 23 -6 24', '#fff', 4);

/** Arm with the spoon. Pivot: the shoulder. */
export const feedingArm = () =>
  at(
    -24,
    66,
    path('M14 -76C40 -84 68 -98 80 -122L104 -112C98 -84 70 -58 36 -52C22 -52 12 -62 14 -76Z', '#F2AE2E', ink()) +
      at(
        134,
        -156,
        at(0, 0, rect(20, -6, 128, 10, 5, gradient(STEEL), ink(4)) + at(0, -4, spoonBowl()), [-1, 1]),
        1,
        -26,
      ) +
      at(93, -124, roundPaw(NURSE_PAW)),
  );

/** Ladle that a hero holds instead of the weapon. Origin: end of the handle. */
export const ladle = () =>
  line('M0 0L-62 -100', INK, 17) + line('M0 0L-62 -100', '#C9D6E8', 9) + at(-84, -112, spoonBowl());

const dogDish = () =>
  path('M-40 -4L-50 22C-50 32 50 32 50 22L40 -4Z', gradient(['#F2583C', '#B92B1E']), ink(4.6)) +
  ellipse(0, -5, 42, 12, gradient(['#FF9C7D', '#E8492F']), ink(4.4)) +
  ellipse(0, -4, 32, 7.5, '#7A1A12') +
  at(0, 17, paw('#FFE7A0'), 0.46);

const napkin = () =>
  path(
    'M-26 -84C-10 -72 16 -72 32 -84C44 -60 34 -36 4 -34C-28 -36 -38 -60 -26 -84Z',
    gradient(['#FFFFFF', '#FFE9D0']),
    ink(4),
  ) + at(3, -56, sticker('bone', 32, 2.4), 1, -20);

/** Hungry dog with its own dish. Origin: the feet. */
export const hungryOnlooker = () =>
  dressed('husky_page', {
    hat: removePart,
    weapon: removePart,
    tail: removePart,
    pawFar: removePart,
    pawNear: removePart,
    collar: (drawing) => drawing + napkin(),
    mouth: (drawing) => drawing + at(30, 46, sticker('droplet', 20, 3)),
  }) +
  at(8, -22, dogDish()) +
  [-38, 54].map((x) => at(x, -22, roundPaw('#fff'))).join('');
