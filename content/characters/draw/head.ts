/*
 * Builds a character's head and ears by joining strings of SVG shapes. The breed's shape picks an
 * entry from each table: an outline, a fur mask and one ear. headWithoutFace stacks the layers
 * from the filled outline up to the nose, and later shapes cover earlier ones. The ears stay
 * separate, because hasHangingEars decides whether they belong in front of the head or behind it.
 * Both use the same coordinates, so a new outline has to fit the existing ears too.
 */
import { circle, clip, ellipse, INK, ink, path } from '../../art/core';
import type { BreedShape } from './breeds';

// Horizontal distance from the middle of the head to the middle of the face. The face isn't in the middle, because it
// is turned slightly to the right. All coordinates are relative to the middle of the head.
const FACE_X = 9;

const HEAD_OUTLINES: Record<BreedShape['head'], string> = {
  round: 'M-64 4C-64 -38 -36 -58 0 -58C36 -58 64 -38 64 4C64 36 38 52 0 52C-38 52 -64 36 -64 4Z',
  tuft: 'M-61 -4C-61 -40 -36 -58 0 -58C36 -58 61 -40 61 -4C62 4 69 12 77 15C72 21 66 23 63 23C64 29 67 33 71 36C62 41 52 41 45 40C34 49 18 52 0 52C-18 52 -34 49 -45 40C-52 41 -62 41 -71 36C-67 33 -64 29 -63 23C-66 23 -72 21 -77 15C-69 12 -62 4 -61 -4Z',
  jowl: 'M-58 -8C-58 -42 -34 -56 0 -56C34 -56 58 -42 58 -8C70 2 75 20 67 34C58 50 34 54 0 54C-34 54 -58 50 -67 34C-75 20 -70 2 -58 -8Z',
};

const SPOT_COLOR = '#3C3846';

/**
 * Masks may reach far beyond the head: the shiba one spans x from -90 to 92, while the round head
 * ends at -64 and 64. They fit every outline only because headWithoutFace clips them.
 */
const FUR_MASKS: Record<BreedShape['mask'], (pale: string) => string> = {
  // The two brow spots sit at x -17 and 35, each 26 away from FACE_X.
  shiba: (pale) =>
    path(
      'M-90 14C-70 -4 -39 0 -25 14C-13 10 -5 2 1 -2C7 -6 15 -6 21 -2C27 2 33 10 43 14C55 0 72 -4 92 14L70 70L-70 70Z',
      pale,
    ) +
    ellipse(-17, -24, 8, 6, pale, { transform: 'rotate(-12 -17 -24)' }) +
    ellipse(35, -24, 7, 6, pale, { transform: 'rotate(12 35 -24)' }),
  husky: (pale) =>
    path(
      'M-90 -10C-62 -30 -35 -36 -15 -32C-3 -29 5 -16 10 -2C15 -16 23 -29 35 -32C53 -36 66 -30 92 -10L80 70L-80 70Z',
      pale,
    ),
  blaze: (pale) =>
    path('M-1 -64C3 -40 -1 -12 -11 2C-37 12 -35 44 -15 60L43 60C59 40 55 12 31 2C22 -12 18 -40 23 -64Z', pale),
  jowl: (pale) =>
    path('M1 -60C5 -40 3 -20 -3 -6C-41 -4 -74 20 -60 60L66 60C80 20 59 -4 23 -6C17 -20 17 -40 23 -60Z', pale),
  muzzle: (pale) => ellipse(FACE_X + 2, 28, 38, 28, pale),
  // Ignores the pale colour, as the spots are dark on any fur.
  spots: () =>
    ellipse(FACE_X + 28, -2, 20, 22, SPOT_COLOR) +
    ellipse(-30, -42, 9, 7, SPOT_COLOR) +
    ellipse(8, -48, 6, 5, SPOT_COLOR) +
    ellipse(-48, 14, 6, 8, SPOT_COLOR) +
    ellipse(-34, 40, 5, 4, SPOT_COLOR) +
    ellipse(52, 30, 6, 5, SPOT_COLOR),
  none: () => '',
};

/** The head without ears, eyes and mouth. */
export function headWithoutFace({ fur, pale, head, mask, ears }: BreedShape) {
  const outline = HEAD_OUTLINES[head];
  const shade = path('M-90 -70L-90 70L90 70L90 46C40 56 -40 46 -52 -4C-58 -30 -46 -56 -30 -70Z', INK, {
    opacity: 0.09,
  });
  const shine = ellipse(18, -46, 34, 9, '#fff', { opacity: 0.25 });
  // The clipped layers cover the inner half of the first line, so the outline is drawn again
  // without a fill. Curls come after that, and a patch of plain fur hides the line where they meet
  // the head.
  return (
    path(outline, fur, ink()) +
    clip(outline, FUR_MASKS[mask](pale) + shade + shine) +
    path(outline, 'none', ink()) +
    (ears === 'puff'
      ? furTufts(HEAD_CURLS, fur) + ellipse(0, -46, 34, 9, fur) + ellipse(-2, -76, 10, 5, '#fff', { opacity: 0.6 })
      : '') +
    cheeks() +
    nose()
  );
}

/**
 * The centres are at x -33 and 52. The right cheek is narrower, since the face is turned that way.
 */
const cheeks = () =>
  ellipse(FACE_X - 42, 22, 10, 6.5, '#FF7F6B', { opacity: 0.42 }) +
  ellipse(FACE_X + 43, 22, 8, 6.5, '#FF7F6B', { opacity: 0.42 });

const nose = () =>
  path('M0 10C0 4 5 3 11 3C17 3 21 4 21 10C21 16 15 21 11 21C7 21 0 16 0 10Z', '#2A130D') +
  ellipse(FACE_X - 2, 8, 4, 2.4, '#fff', { opacity: 0.75 });

type TuftCircle = readonly [x: number, y: number, r: number];
/**
 * Neighbouring curls must overlap to get a shared outline. The first two pairs of radii show it:
 * 17 and 21 add up to 38, but the left and top centres are only about 27 apart.
 */
const HEAD_CURLS: readonly TuftCircle[] = [
  [-24, -54, 17],
  [24, -55, 17],
  [0, -66, 21],
];

/** Round tufts with one outline around all of them. */
export const furTufts = (list: readonly TuftCircle[], fur: string) =>
  list.map(([x, y, r]) => circle(x, y, r, fur, ink())).join('') +
  list.map(([x, y, r]) => circle(x, y, r - 2.6, fur)).join('');

const INNER_EAR = '#F7A79B';

/** The left ear; the right one is its mirror image. */
export const EAR_DRAWINGS: Record<BreedShape['ears'], (shape: BreedShape) => string> = {
  // The base, from (-57, -14) to (-6, -48), lies inside the head, which hides it.
  prick: ({ fur, dark }) =>
    path('M-57 -14C-66 -46 -64 -80 -53 -92C-36 -88 -14 -68 -6 -48Z', fur, ink()) +
    path('M-50 -34C-55 -54 -54 -70 -49 -77C-40 -71 -28 -60 -24 -50Z', INNER_EAR) +
    path('M-50 -34C-55 -54 -54 -70 -49 -77C-46 -75 -42 -72 -39 -69C-44 -60 -46 -46 -44 -37Z', dark, { opacity: 0.35 }),
  big: ({ fur, dark }) =>
    path('M-58 -10C-78 -46 -82 -88 -68 -104C-44 -98 -14 -74 -4 -46Z', fur, ink()) +
    path('M-52 -32C-66 -58 -68 -82 -63 -90C-48 -82 -30 -66 -22 -50Z', INNER_EAR) +
    path('M-52 -32C-66 -58 -68 -82 -63 -90C-59 -88 -55 -85 -51 -82C-56 -68 -52 -48 -44 -36Z', dark, { opacity: 0.35 }),
  // The dark flap starts at the ear's tip, (-46, -68), and folds outwards over it, so no inner ear
  // is drawn.
  rose: ({ fur, dark }) =>
    path('M-52 -26C-58 -46 -56 -62 -46 -68C-30 -66 -14 -58 -8 -48Z', fur, ink()) +
    path('M-46 -68C-62 -70 -76 -58 -78 -42C-64 -36 -48 -44 -36 -58Z', dark, ink()),
  semi: ({ fur, dark }) =>
    path('M-56 -16C-64 -44 -62 -70 -50 -80C-34 -76 -14 -64 -6 -48Z', fur, ink()) +
    path('M-50 -80C-66 -82 -80 -66 -80 -48C-64 -46 -46 -54 -34 -70Z', dark, ink()),
  puff: ({ fur, dark }) =>
    furTufts(
      [
        [-66, -20, 20],
        [-76, 2, 20],
        [-68, 24, 19],
      ],
      fur,
    ) + path('M-90 10C-86 34 -70 42 -54 32C-62 32 -74 28 -90 10Z', dark, { opacity: 0.6 }),
  // The whole ear has the dark colour; fur isn't used.
  flop: ({ dark }) =>
    path(
      'M-36 -52C-60 -60 -82 -44 -86 -12C-88 14 -82 36 -70 36C-58 34 -56 12 -54 -8C-52 -24 -46 -38 -36 -52Z',
      dark,
      ink(),
    ) + path('M-79 -6C-79 -28 -66 -46 -50 -50C-62 -40 -70 -24 -72 -4Z', '#fff', { opacity: 0.22 }),
};

/** Whether the ears hang. Hanging ears are drawn in front of the head, upright ones behind it. */
export const hasHangingEars = ({ ears }: BreedShape) => ears === 'flop' || ears === 'puff';
