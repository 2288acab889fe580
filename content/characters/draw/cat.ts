/*
 * Draws the cat burglar as a set of separate strings, one for each movable part, plus the data for
 * its weapon. The eyes come from `enemyEyes`, so they have the same expressions as those of the
 * enemies. Tail and torso are placed relative to the feet, the head parts relative to the middle
 * of the head, and the weapon relative to its grip, so the caller has to move each group into
 * place.
 */
import { clip, ellipse, gradient, INK, ink, line, path, rect } from '../../art/core';
import type { ColorPair } from '../looks';
import { enemyEyes } from './enemies';
import { GOLD_GRADIENT, STEEL_GRADIENT } from './materials';

// This file draws the cat burglar. The cat has the same parts as a dog, so it can use the same animations. Its head is
// centred on (0, 0).

const FACE_OUTLINE = 'M-58 4C-60 -34 -32 -52 2 -52C36 -52 62 -34 62 4C62 34 36 48 2 48C-32 48 -56 34 -58 4Z';
/**
 * Filled, used for clipping and then stroked again, because the clipped belt and shade paint over
 * the inner half of the first outline. The face does the same.
 */
const BODY_OUTLINE = 'M-22 -88C-30 -66 -36 -44 -34 -24C-32 -14 34 -14 36 -24C38 -44 32 -66 24 -88Z';
const TAIL_PATH = 'M-24 -36C-58 -30 -80 -56 -68 -92';

/**
 * The head and ear use the gradient, but `fur` returns the plain light colour, and the leg is
 * plain dark.
 */
export function cat([light, dark]: ColorPair = ['#6B5A9E', '#463A75']) {
  const fur = gradient([light, dark]);
  // `depth` is the y of the lower lip, not a distance. The upper lip starts at y 27, so 42 opens
  // the mouth by about 15 and 48 by about 21.
  const openMouth = (depth: number) =>
    path(`M-4 27Q4 33 13 26Q22 33 30 27Q26 ${depth} 13 ${depth}Q0 ${depth} -4 27Z`, '#5B1C3B', ink(3.6)) +
    path('M2 30l3 7l4 -5ZM24 30l-3 7l-4 -5Z', '#fff');
  // `as const` keeps the attack as the literal 'slash' rather than any string. The eyelids take
  // the bright eye colour because the default ink would hardly show on the dark mask.
  return {
    tail: line(TAIL_PATH, INK, 20) + line(TAIL_PATH, light, 10.5),
    leg: path('M-13 -4L-13 28L13 28L13 -4Z', dark, ink()),
    torso:
      path(BODY_OUTLINE, '#2F7F7A', ink()) +
      clip(
        BODY_OUTLINE,
        rect(-50, -50, 100, 11, 0, '#F2C14A') +
          path('M-50 -100L-20 -100C-32 -60 -36 -30 -30 0L-50 0Z', INK, { opacity: 0.2 }),
      ) +
      path(BODY_OUTLINE, 'none', ink()),
    fur: light,
    weapon: {
      drawing:
        path('M-6 -8C-10 -40 2 -66 28 -80C24 -52 20 -28 8 -8Z', STEEL_GRADIENT, ink(4.4)) +
        rect(-12, -12, 26, 9, 4.5, GOLD_GRADIENT, ink(4)) +
        rect(-4, -4, 10, 18, 4, '#43306B', ink(4)),
      lean: 34,
      attack: 'slash' as const,
    },
    eyes: enemyEyes({ left: -14, right: 36, y: -6, rx: 13, ry: 12, color: '#C8F24E', lid: '#C8F24E' }),
    ear:
      path('M-56 -16C-62 -46 -58 -72 -50 -80C-34 -74 -16 -58 -8 -46Z', fur, ink()) +
      path('M-48 -34C-50 -50 -48 -60 -46 -64C-38 -60 -30 -54 -26 -48Z', '#F58FA6'),
    head:
      path(FACE_OUTLINE, fur, ink()) +
      clip(
        FACE_OUTLINE,
        path('M-70 -14C-40 -30 40 -30 70 -14L70 12C40 0 -40 0 -70 12Z', '#2A2147') + ellipse(12, 36, 26, 16, '#B9AEE0'),
      ) +
      path(FACE_OUTLINE, 'none', ink()) +
      path('M8 16L18 16L13 22Z', '#F58FA6', ink(2.6)) +
      line('M-40 18L-68 12M-40 26L-66 30M54 18L74 12M54 26L72 30', INK, 3),
    mouth: { rest: openMouth(42), shout: openMouth(48), oh: ellipse(13, 33, 7, 8, '#5B1C3B', ink(3.6)) },
  };
}
