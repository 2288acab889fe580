/*
 * Builds the markup strings for a dog's torso clothes, limbs, tail and gear. Joining strings sets
 * the paint order, so later pieces lie on top. Up is negative y, and because the dog looks right,
 * the cape and tails reach towards negative x. A clothing entry paints its cloth through
 * `clothedBody` and may add a buckle or badge afterwards; the costume entries are spread in last,
 * so they would replace an entry of the same name. Arms, cape, wing and tails already use body
 * coordinates, while paw, leg and shield have their own origin and must be moved into place by the
 * caller.
 */
import { at, circle, gradient, INK, ink, line, path, rect } from '../../art/core';
import { paw } from '../../art/marks';
import type { Clothes, ColorPair } from '../looks';
import type { BreedShape, FurColors } from './breeds';
import { COSTUME_CLOTHES } from './costumes';
import { marshalCoat } from './marshal';
import { GOLD_GRADIENT } from './materials';
import { clothedBody, TORSO_OUTLINE, TORSO_SHADOW } from './torso';

// This file draws the parts of a dog. The dog's feet are at (0, 0). It looks to the right and is about 210 tall.

const ROBE_OUTLINE = 'M-24 -92C-36 -70 -50 -34 -50 -10C-34 -4 36 -4 52 -10C52 -34 38 -70 26 -92Z';

/** Clothes that cover the body. Where the clothes are open, they show the colours in `fur`. */
export const BODY_CLOTHES: Record<Clothes, (cloth: ColorPair, fur: FurColors) => string> = {
  // The skirt starts at y -44 and the belt covers -50 to -40, so the belt hides the seam and the
  // ink lines follow its two edges. The round buckle at y -45 sits halfway down the belt and must
  // come last to lie on it.
  plate: (cloth) =>
    clothedBody(
      TORSO_OUTLINE,
      rect(-50, -100, 100, 90, 0, gradient(['#F6FAFF', '#9DB0CC'])) +
        path('M-50 -44L50 -44L50 0L-50 0Z', gradient(cloth)) +
        TORSO_SHADOW +
        rect(-50, -50, 100, 10, 0, '#FFD04A') +
        path('M2 -100L6 -50L-2 -50Z', '#7E93B5', { opacity: 0.7 }) +
        line('M-50 -50H50M-50 -40H50', INK, 3),
    ) + circle(3, -45, 9, GOLD_GRADIENT, ink(3.4)),
  opera: marshalCoat,
  // Has its own outline, flaring to about 50 on both sides at the hem, and therefore its own shade
  // along the left edge instead of `TORSO_SHADOW`.
  robe: (cloth) =>
    clothedBody(
      ROBE_OUTLINE,
      rect(-60, -100, 120, 100, 0, gradient(cloth)) +
        rect(-60, -20, 120, 20, 0, '#FFD04A') +
        path('M-50 -100L-20 -100C-40 -60 -46 -30 -44 0L-60 0Z', INK, { opacity: 0.18 }) +
        path('M-6 -96L12 -96L16 0L-10 0Z', '#fff', { opacity: 0.22 }) +
        line('M-60 -21H60', INK, 3),
    ),
  // The pale strip stands for the open front. The ink lines repeat its two slanted edges, so move
  // both together. The buckle spans y -43 to -27 and sticks out above and below the belt at -40 to
  // -29.
  vest: (cloth, { pale }) =>
    clothedBody(
      TORSO_OUTLINE,
      rect(-50, -100, 100, 100, 0, gradient(cloth)) +
        path('M-2 -100L12 -100L16 0L-8 0Z', pale) +
        TORSO_SHADOW +
        rect(-50, -40, 100, 11, 0, '#5B3120') +
        line('M-2 -100L-8 0M12 -100L16 0', INK, 3),
    ) + rect(-5, -43, 17, 16, 4, GOLD_GRADIENT, ink(3.2)),
  // The white bands start 3 below the ink lines at y -66 and -42, so they look like lit edges
  // under the grooves.
  heavy: (cloth) =>
    clothedBody(
      TORSO_OUTLINE,
      rect(-50, -100, 100, 100, 0, gradient(cloth)) +
        line('M-50 -66H50M-50 -42H50', INK, 3.4) +
        rect(-50, -63, 100, 4, 0, '#fff', { opacity: 0.28 }) +
        rect(-50, -39, 100, 4, 0, '#fff', { opacity: 0.28 }) +
        TORSO_SHADOW,
    ) + path('M-8 -76L14 -76L12 -56L3 -48L-6 -56Z', GOLD_GRADIENT, ink(3.2)),
  apron: (cloth) =>
    clothedBody(
      TORSO_OUTLINE,
      rect(-50, -100, 100, 100, 0, gradient(cloth)) +
        path('M-14 -84L20 -84L23 -58C36 -54 40 -30 38 0L-32 0C-34 -30 -30 -54 -17 -58Z', '#FFFDF6', ink(3)) +
        TORSO_SHADOW,
    ) + at(4, -38, paw('#F28B82'), 0.55),
  ...COSTUME_CLOTHES,
};

/** Right arm, which carries the weapon. Both arms hang from their shoulders. */
export const rightArm = (sleeve: string) =>
  path('M22 -82C40 -85 55 -74 65 -60L55 -41C42 -45 28 -51 20 -59C12 -68 13 -80 22 -82Z', sleeve, ink());
/**
 * The arm ends in a slanted cuff edge from (-55, -46) to (-40, -35). No paw is included.
 */
export const leftArm = (sleeve: string) =>
  path('M-25 -81C-40 -79 -52 -62 -55 -46L-40 -35C-33 -43 -26 -52 -19 -60C-13 -70 -16 -82 -25 -81Z', sleeve, ink());

/** Round paw centred on (0, 0). */
export const roundPaw = (color: string) => circle(0, 0, 12, color, ink()) + line('M1 4L1 10M6 2L7 8', INK, 2.4);

/** A leg with its boot, hanging from the hip. */
export const leg = (boot: string) =>
  path('M-12 -8L-12 20C-12 27 -8 29 0 29L12 29C21 29 20 16 11 15L11 -8Z', boot, ink());

/**
 * The lower edge of the band sags to about y -72.5 in the middle, so the ball at y -72 hangs half
 * below it.
 */
export const collar = (color: string) =>
  path('M-28 -94C-14 -82 20 -82 32 -94L32 -80C18 -70 -12 -70 -28 -80Z', color, ink(4.4)) +
  circle(6, -72, 8, GOLD_GRADIENT, ink(3.6));

/**
 * The straight edge from (-22, -6) to (8, -60) runs across the torso, so the cape needs to be
 * painted before the body, which then hides that edge.
 */
export const cape = (cloth: ColorPair) =>
  path(
    'M-22 -90C-50 -76 -66 -40 -74 -14C-62 -16 -56 -10 -48 -4C-40 -12 -30 -12 -22 -6L8 -60Z',
    gradient(cloth),
    ink(),
  ) + path('M-40 -70C-54 -52 -62 -34 -66 -20C-58 -18 -54 -16 -50 -12C-46 -34 -40 -54 -30 -72Z', INK, { opacity: 0.16 });

/** The left wing; the right one is its mirror image. */
export const wing = () =>
  path(
    'M-14 -66C-36 -108 -84 -136 -124 -128C-116 -120 -114 -112 -108 -106C-114 -102 -104 -88 -94 -86C-98 -78 -86 -68 -76 -70C-76 -60 -62 -52 -50 -56C-38 -48 -24 -50 -14 -58Z',
    gradient(['#FFFFFF', '#CFE3FA']),
    ink(),
  ) +
  line('M-106 -107C-90 -104 -72 -96 -60 -88M-93 -86C-80 -84 -66 -79 -56 -73M-76 -70C-66 -69 -56 -66 -48 -62', INK, 3) +
  path('M-30 -84C-52 -108 -82 -122 -108 -122C-86 -114 -62 -100 -40 -78Z', '#fff', { opacity: 0.8 });

/**
 * Drawn around (0, 0), from y -36 to 36, so it can be turned about its middle. The white shine
 * covers the left half, up to x 0.
 */
export const shield = () =>
  path(
    'M-24 -30C-10 -28 -4 -32 0 -36C4 -32 10 -28 24 -30C28 0 18 24 0 36C-18 24 -28 0 -24 -30Z',
    gradient(['#4F86D9', '#2B4F98']),
    ink(4.8),
  ) +
  path('M-17 -22C-8 -21 -3 -24 0 -27L0 27C-12 17 -19 0 -17 -22Z', '#fff', { opacity: 0.25 }) +
  at(0, -1, paw('#FFE7A0'), 0.62);

/**
 * A stroke has no outline of its own, so the same path is drawn twice. The ink is 9 wider, which
 * leaves a 4.5 border on both sides: width 6 gives ink 15.
 */
const thinTail = (d: string, fur: string, width: number) => line(d, INK, width + 9) + line(d, fur, width);

/**
 * Tails start near x -30, inside the area the torso clothes paint, so their roots are hidden when
 * the body is painted later. A new tail name in `BreedShape` needs an entry here to compile.
 */
export const TAILS: Record<BreedShape['tail'], (fur: FurColors) => string> = {
  curl: ({ fur, pale }) =>
    path(
      'M-30 -46C-52 -44 -70 -58 -68 -80C-66 -100 -44 -106 -34 -94C-26 -84 -32 -72 -44 -74C-42 -62 -34 -58 -24 -58Z',
      fur,
      ink(),
    ) + path('M-60 -84C-58 -96 -46 -98 -40 -91C-36 -85 -40 -79 -47 -80C-52 -80 -56 -78 -60 -84Z', pale),
  bush: ({ fur, pale }) =>
    path('M-26 -42C-50 -38 -78 -52 -84 -84C-74 -80 -70 -80 -66 -82C-62 -74 -54 -66 -26 -62Z', fur, ink()) +
    path('M-79 -75C-76 -78 -70 -76 -66 -76C-63 -70 -60 -67 -58 -65C-68 -62 -76 -68 -79 -75Z', pale),
  stub: ({ fur }) => circle(-34, -44, 12, fur, ink()),
  // The ball centre is about 11 from the end of the thin tail and its radius is 16, so the ball
  // must come second to cover that end.
  pom: ({ fur, dark }) =>
    thinTail('M-26 -44C-40 -46 -50 -54 -54 -64', fur, 6) +
    circle(-58, -74, 16, fur, ink()) +
    path('M-70 -72A13 13 0 0 0 -48 -64A16 16 0 0 1 -70 -72Z', dark, { opacity: 0.6 }),
  whip: ({ fur }) => thinTail('M-26 -42C-52 -40 -70 -58 -72 -86', fur, 7),
};
