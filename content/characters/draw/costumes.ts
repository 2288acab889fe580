/*
 * Draws the costume clothes, which the body drawing code merges into its own table, and the rubber
 * duck. Pieces that go around or behind the body are painted before `clothedBody`, and pieces in
 * front after it. The swim ring needs both: its far side comes first and its near side last, so
 * the body seems to stand inside it.
 */
import { at, circle, ellipse, gradient, INK, ink, line, path, rect } from '../../art/core';
import { flower } from '../../art/scenery';
import type { ColorPair, Costume } from '../looks';
import type { FurColors } from './breeds';
import { clothedBody, TORSO_OUTLINE, TORSO_SHADOW } from './torso';

const RUBBER_GRADIENT = gradient(['#FFE56A', '#F7A823']);

/**
 * Beak and tuft come before the round head, which covers their roots. The beak reaches x 38, so
 * the duck looks right like the dog.
 */
export const rubberDuck = () =>
  path('M14 -4C26 -8 36 -4 38 2C34 8 22 10 12 8Z', '#FF8A3A', ink(4.4)) +
  path('M-8 -16C-12 -26 -4 -28 0 -20C2 -28 10 -26 6 -17Z', '#FFD34A', ink(3.6)) +
  circle(0, 0, 18, RUBBER_GRADIENT, ink()) +
  ellipse(6, -4, 3.2, 4.6, '#2A130D') +
  circle(5, -6, 1.4, '#fff');

/**
 * Joins with an empty string, since turning the array into text directly would put commas between
 * the flowers.
 */
const flowerPattern = (spots: readonly (readonly [x: number, y: number, scale: number])[]) =>
  spots.map(([x, y, scale]) => at(x, y, flower('#FFF6E2'), scale)).join('');

/** Clothes of costumes, in the same form as `BODY_CLOTHES`. */
export const COSTUME_CLOTHES: Record<Costume, (cloth: ColorPair, fur: FurColors) => string> = {
  /** Open shirt, with a swim ring around the belly. */
  shirt: (cloth, { fur }) =>
    ellipse(3, -44, 64, 17, '#E9A21E', ink()) +
    clothedBody(
      TORSO_OUTLINE,
      rect(-50, -100, 100, 100, 0, fur) +
        rect(-50, -100, 46, 100, 0, gradient(cloth)) +
        rect(17, -100, 46, 100, 0, gradient(cloth)) +
        flowerPattern([
          [-18, -70, 1.4],
          [-24, -48, 1.1],
          [28, -62, 1.4],
        ]) +
        TORSO_SHADOW +
        line('M-4 -100V0M17 -100V0', INK, 3.4),
    ) +
    path(
      'M-66 -38C-70 -2 76 -2 72 -38C70 -52 54 -52 50 -42C38 -26 -32 -26 -44 -42C-49 -52 -64 -52 -66 -38Z',
      RUBBER_GRADIENT,
      ink(),
    ) +
    line('M-56 -36C-46 -25 -24 -20 -14 -19', '#fff', 4.6, { opacity: 0.75 }) +
    at(8, -34, rubberDuck()),
  // Spikes, tail and body are painted in that order, so the tail hides the feet of the spikes and
  // the body hides the root of the tail. The belly lines are 16 apart and centred on the ellipse
  // at y -46.
  dinosaur: ([light, dark]) =>
    path('M-96 -42L-94 -60L-80 -42ZM-76 -40L-70 -60L-58 -44ZM-54 -46L-44 -64L-34 -50Z', '#FFC23D', ink(4.4)) +
    path('M-20 -52C-50 -50 -74 -34 -104 -42C-98 -18 -66 -8 -20 -16Z', gradient([light, dark]), ink()) +
    clothedBody(
      TORSO_OUTLINE,
      rect(-50, -100, 100, 100, 0, gradient([light, dark])) +
        ellipse(6, -46, 25, 44, '#FFF3C8') +
        line('M-20 -62H32M-22 -46H34M-20 -30H32', '#E0C383', 3.4) +
        TORSO_SHADOW,
    ),
  // The pack spans x -46 to 48 and is painted first, so the suit covers its middle. The three
  // lights share y -54, the middle of the panel that runs from -66 to -42.
  spacesuit: (cloth) =>
    rect(-46, -98, 94, 66, 16, gradient(['#B9C8E0', '#7D90B4']), ink()) +
    clothedBody(
      TORSO_OUTLINE,
      rect(-50, -100, 100, 100, 0, gradient(cloth)) + rect(-50, -36, 100, 9, 0, '#F2573B') + TORSO_SHADOW,
    ) +
    rect(-14, -66, 38, 24, 6, '#34508F', ink(3.4)) +
    circle(-4, -54, 4.5, '#FF6A55') +
    circle(7, -54, 4.5, '#FFD34A') +
    circle(17, -54, 4, '#8FE06A'),
};
