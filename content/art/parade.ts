import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { inkedPaw, spikedOutline } from './marks';
import { BRASS, type GradientColors } from './palette';
import * as scenery from './scenery';
import { sticker } from './stickers';

// This file draws the morning parade: the marshal stands on a drum, with sleepy soldiers behind him.

const SKY_COLORS: readonly Stop[] = [
  [0, '#3C9FE8'],
  [0.5, '#9ADDFA'],
  [0.8, '#FFF0C2'],
];
const HALO_RINGS = [
  [210, 0.14],
  [168, 0.18],
  [126, 0.24],
] as const;
const PINE_POSITIONS = [
  [570, 366, 0.7],
  [610, 370, 0.9],
] as const;

/** Parade ground for the upper part of a window. */
export function paradeGround() {
  const scene =
    rect(0, 0, 636, 478, 0, gradient(SKY_COLORS)) +
    at(318, 234, scenery.rays(440, 18, '#FFFBE0', 0.5) + scenery.halos(HALO_RINGS), 1, 5) +
    at(74, 110, scenery.cloud(), 0.62) +
    path(
      'M0 348L80 264L140 318L232 240L318 336L438 252L508 318L592 248L636 298V478H0Z',
      gradient(['#B9C9F2', '#DDE9F4']),
    ) +
    at(74, 350, scenery.castle(), 0.74) +
    scenery.scatter(PINE_POSITIONS, () => scenery.pine(['#7CC59C', '#62AF8B'])) +
    path('M0 348Q318 310 636 348V478H0Z', gradient(['#BDE873', '#5DAE45'])) +
    rect(0, 474, 636, 4, 0, INK);
  return clip('M0 478V20a20 20 0 0 1 20 -20H616a20 20 0 0 1 20 20V478Z', scene);
}

interface Soldier {
  fur: GradientColors;
  ears: 'up' | 'down';
  uniformColor: string;
  /** Drawing of what the soldier holds. Default: a spear. */
  heldItem?: string;
  isAsleep?: boolean;
}

const EAR_OUTLINES = {
  up: 'M-21 -50L-20 -78L-4 -64H5L21 -78L22 -50Z',
  down: 'M-17 -64C-35 -64 -33 -34 -24 -34L25 -34C34 -34 36 -64 18 -64Z',
};
const FACE_COLOR = '#5B3A3A';
const SPEAR = rect(21, -70, 4.4, 70, 2, '#B98A5E') + path('M23 -88L30.5 -68H15.5Z', '#F4F8FF');

/** Soldier in the background, in flat colours and without outline. */
const soldier = ({ fur: [light, dark], ears, uniformColor, heldItem = SPEAR, isAsleep }: Soldier) =>
  ellipse(0, 0, 24, 5, '#2F6B3A', { opacity: 0.25 }) +
  heldItem +
  path('M-14 -4H-2V0H-14ZM3 -4H15V0H3Z', '#9C6B4E') +
  path('M-17 -4C-19 -24 -12 -36 0 -36C13 -36 20 -24 18 -4Z', uniformColor) +
  path(EAR_OUTLINES[ears], dark) +
  ellipse(0, -48, 23, 20, light) +
  ellipse(2, -40, 11, 7.5, '#FFF9EC') +
  ellipse(2, -44, 3.8, 2.8, FACE_COLOR) +
  (isAsleep
    ? line('M-13 -49q5 4 9 0M7 -49q5 4 9 0', FACE_COLOR, 3) +
      line('M24 -84h9l-9 10h9M36 -104h13l-13 14h13', '#fff', 3.4, { 'stroke-linejoin': 'miter' })
    : ellipse(-7, -50, 3.2, 4, FACE_COLOR) + ellipse(11, -50, 3.2, 4, FACE_COLOR));

const TEAL = '#66BDB2';
const CORAL = '#E5806A';
const RED_FUR: GradientColors = ['#F6B473', '#D98B4A'];
const GOLDEN_FUR: GradientColors = ['#F8D48C', '#D9A655'];

const SOLDIER_ROWS: Record<'left' | 'right', readonly Soldier[]> = {
  left: [
    { fur: RED_FUR, ears: 'up', uniformColor: TEAL, heldItem: at(26, -26, sticker('poultry-leg', 32, 0)) },
    { fur: GOLDEN_FUR, ears: 'down', uniformColor: CORAL },
    { fur: ['#B9C7DD', '#8A9BB8'], ears: 'up', uniformColor: TEAL },
  ],
  right: [
    { fur: ['#FFFFFF', '#D5DFEC'], ears: 'up', uniformColor: CORAL },
    { fur: GOLDEN_FUR, ears: 'down', uniformColor: TEAL, heldItem: '', isAsleep: true },
    { fur: RED_FUR, ears: 'up', uniformColor: CORAL },
  ],
};

/** Row of three soldiers. Origin: feet of the middle one. */
export const soldierRow = (side: keyof typeof SOLDIER_ROWS) =>
  SOLDIER_ROWS[side].map((one, i) => at(64 * (i - 1), 0, soldier(one), 1.1)).join('');

/** Drum. Origin: middle of its top. */
export function drum() {
  const studs = Array.from({ length: 13 }, (_, i) => {
    const angle = Math.PI * (0.07 + i * 0.0717);
    return circle(Math.cos(angle) * 185, 13 + Math.sin(angle) * 30, 5.4, gradient(BRASS), ink(2.4));
  });
  return (
    ellipse(0, 50, 196, 36, '#2F6B3A', { opacity: 0.45 }) +
    path(
      'M-186 0C-196 20 -196 26 -186 46A186 30 0 0 0 186 46C196 26 196 20 186 0Z',
      gradient(['#E5482D', '#A3241A']),
      ink(4.5),
    ) +
    studs.join('') +
    ellipse(0, 0, 186, 30, gradient(['#FFF6DC', '#F3D79C']), ink(4.5)) +
    ellipse(0, -1, 160, 22, '#FFFBEA', { opacity: 0.8 }) +
    ellipse(0, 0, 96, 15, '#9A5A12', { opacity: 0.4 })
  );
}

const MARK_OUTLINE = spikedOutline(24, [25, 20.5]);

/** Seal for a section of the summoner's levels. The seal is pale until the summoner reaches the section. */
export const sectionMark = (isReached: boolean) =>
  path(
    MARK_OUTLINE,
    isReached ? gradient(BRASS) : '#D9BF94',
    isReached ? ink(4) : { stroke: '#B98F5B', 'stroke-width': 3 },
  ) + circle(0, 0, 16.5, isReached ? gradient(['#C48BFF', '#7F43CF']) : '#C3A57C');

/** Mark that invites the player to tap. */
export const tapInvitation = () => circle(0, 0, 20, gradient(BRASS), ink(3.4)) + inkedPaw(0.62);
